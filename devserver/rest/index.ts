import type { Area } from '../router';
import { activities } from './activities';
import { announcements } from './announcements';
import { awards } from './awards';
import { cancellations } from './cancellations';
import { collections } from './collections';
import { comments } from './comments';
import { exams } from './exams';
import { files } from './files';
import { filters } from './filters';
import { forgottenPasswords } from './forgottenPasswords';
import { groupLists } from './groupLists';
import { groupMembers } from './groupMembers';
import { groupResources } from './groupResources';
import { groups } from './groups';
import { groupSettings } from './groupSettings';
import { home } from './home';
import { instructors } from './instructors';
import { leaderboards } from './leaderboards';
import { learningPaths } from './learningPaths';
import { logs } from './logs';
import { notes } from './notes';
import { notifications } from './notifications';
import { participants } from './participants';
import { participation } from './participation';
import { passwords } from './passwords';
import { reactions } from './reactions';
import { recommendations } from './recommendations';
import { ratings } from './ratings';
import { search } from './search';
import { searchFilters } from './searchFilters';
import { session } from './session';
import { sessions } from './sessions';
import { settings } from './settings';
import { suggestions } from './suggestions';
import { surveyCheck } from './surveyCheck';
import { surveys } from './surveys';
import { tasks } from './tasks';
import { team } from './team';
import { units } from './units';
import { users } from './users';
import { walls } from './walls';
import { writing } from './writing';
import { writingHelp } from './writingHelp';

/** The areas of a company's REST service. */
export const rest: Area[] = [
  session,
  settings,
  users,
  passwords,
  forgottenPasswords,
  notifications,
  announcements,
  surveyCheck,
  surveys,
  participation,
  logs,
  activities,
  cancellations,
  filters,
  search,
  searchFilters,
  units,
  exams,
  sessions,
  instructors,
  ratings,
  notes,
  participants,
  team,
  awards,
  reactions,
  suggestions,
  recommendations,
  home,
  leaderboards,
  learningPaths,
  collections,
  groups,
  groupLists,
  groupMembers,
  groupResources,
  groupSettings,
  walls,
  comments,
  writing,
  writingHelp,
  files,
  tasks,
];
