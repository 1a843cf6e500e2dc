import type { Feature } from '@/core/feature';
import { activityDialogs } from './dialogs';
import ActivityCourseSummary from './courseSummary/ActivityCourseSummary';
import ActivityDetail from './ActivityDetail';
import ActivityMyNotes from './notes/ActivityMyNotes';
import NoteAddAndEdit from './notes/NoteAddAndEdit';
import RegisteredUsers from './participants/RegisteredUsers';
import UnitDetail from './unit/UnitDetail';
import Instructor from './instructor/Instructor';
import InstructorMessage from './instructor/InstructorMessage';
import QrScreen from './sessions/QrScreen';
import TaskDetail from './task/TaskDetail';
import TaskExplanation from './task/TaskExplanation';

export const feature: Feature = {
  dialogs: activityDialogs,
  screens: {
    ActivityDetail,
    ActivityMyNotes,
    NoteAddAndEdit,
    ActivityCourseSummary,
    RegisteredUsers,
    UnitDetail,
    QrScreen,
    TaskDetail,
    TaskExplanation,
    Instructor,
    InstructorMessage,
  },
};
