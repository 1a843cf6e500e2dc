import { registerFeatures, type Feature } from './core/feature';
import { sharedDialogs } from './core/modal/dialogs';
import { Screens } from './core/navigation/Screens';
import { followOtherPages } from './core/session/followOtherPages';
import { initFirebaseMessaging } from './net/pushToken';
// These act without being called: they renew sessions, send what waited for the network, and note
// what has the focus. A module that is only imported by names runs when the first is used.
import './core/links/tappedPushes';
import './core/session/catchUp';
import './core/session/expiredPassword';
import './core/session/logout';
import './net/examQueue';
import './net/progressQueue';
import './net/renewal';
import './platform/keptFocus';
import { feature as activity } from './activity/feature';
import { feature as catalog } from './catalog/feature';
import { feature as exams } from './exams/feature';
import { feature as home } from './home/feature';
import { feature as paths } from './paths/feature';
import { feature as personal } from './personal/feature';
import { feature as players } from './players/feature';
import { feature as posts } from './posts/feature';
import { feature as recommend } from './recommend/feature';
import { feature as search } from './search/feature';
import { feature as signin } from './signin/feature';
import { feature as social } from './social/feature';
import { feature as surveys } from './surveys/feature';

/** Everything that the first page can do without. */
const core: Feature = { dialogs: sharedDialogs, parts: { Screens } };

registerFeatures([
  core,
  signin,
  home,
  catalog,
  activity,
  exams,
  paths,
  personal,
  players,
  posts,
  recommend,
  search,
  social,
  surveys,
]);

followOtherPages();
void initFirebaseMessaging();
