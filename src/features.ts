import { registerFeatures, type Feature } from './core/feature';
import AppScreens from './core/navigation/AppScreens';
import { initFirebaseMessaging } from './net/push';
import { feature as activity } from './activity/feature';
import { feature as home } from './home/feature';
import { feature as personal } from './personal/feature';
import { feature as players } from './players/feature';
import { feature as signin } from './signin/feature';

/** Everything that the first page can do without. */
const core: Feature = { parts: { SignedInScreens: AppScreens } };

registerFeatures([core, signin, home, activity, personal, players]);

void initFirebaseMessaging();
