/*
 * Holds the app's own menu rows and decides what a tap on one does. openEntries picks the rows
 * whose switch is on, and pressEntry takes one of them, logs the tap and then opens its screen.
 * The log's id comes from the store, where it is looked up by route, so a route here must equal
 * the one stored there.
 */
import { LogPagesEnumaration } from '@/core/enumerations';
import type { LanguageKey } from '@/core/language';
import { modals, show } from '@/core/modal';
import { NavigationService } from '@/core/navigation';
import type { AppRoute } from '@/core/navigation/routes';
import {
  areLeaderboardsOpen,
  areSurveysInMenu,
  isGamificationOpen,
  isQrCheckInOpen,
} from '@/core/rules/switches';
import { store } from '@/core/store';
import { sendClickUserLog } from '@/net/usageLogs';
import { handlePermission } from '@/platform/permissions';

interface MenuEntry {
  route: AppRoute;
  label: LanguageKey;
  /**
   * A row without this is shown at all times.
   */
  isOpen?: () => boolean;
  /** Where going there takes more than its name. */
  open?: () => void;
}

/**
 * The scanner opens after the camera is allowed; a refusal shows a dialog and leaves the user on
 * the menu.
 */
async function scanCode(): Promise<void> {
  if (await handlePermission('camera')) void NavigationService.navigate('QrScreen');
  else store.dispatch(show(modals.permissionDenied, { type: 'camera' }));
}

const openAbout = () =>
  void NavigationService.navigate('OtherAbout', { continueButtonEnabled: false });

/**
 * The order here is the order of the menu. The switches are passed as functions, not called, so
 * nothing is decided at import.
 */
const staticMenuItems: MenuEntry[] = [
  { route: 'Profile', label: 'profile' },
  { route: 'Awards', label: 'awards', isOpen: isGamificationOpen },
  { route: 'Leaderboards', label: 'leaderboards', isOpen: areLeaderboardsOpen },
  { route: 'Recommendations', label: 'recommends', isOpen: areLeaderboardsOpen },
  { route: 'Notifications', label: 'notifications' },
  { route: 'Announcements', label: 'announcements' },
  { route: 'SurveyList', label: 'surveys', isOpen: areSurveysInMenu },
  {
    route: 'QrScreen',
    label: 'scanTheQrCode',
    isOpen: isQrCheckInOpen,
    open: () => void scanCode(),
  },
  { route: 'Settings', label: 'settings' },
  { route: 'OtherAbout', label: 'about', open: openAbout },
];

/**
 * Reads the switches anew on every call, so a caller must call again after they change.
 */
export const openEntries = () => staticMenuItems.filter(({ isOpen }) => !isOpen || isOpen());

function logTap(route: string): void {
  const { otherMenuItems } = store.getState().bottomAndOtherMenuItems;
  const item = otherMenuItems.find(({ Route }) => Route === route);
  // Without a stored row there is no id to log, and the tap still opens its screen.
  if (!item) return;
  const Page = LogPagesEnumaration.Kullanici_Menusu;
  sendClickUserLog({ Page, ObjectID: item.ObjectID });
}

export function pressEntry({ route, open }: MenuEntry): void {
  logTap(route);
  if (open) open();
  else void NavigationService.navigate(route);
}
