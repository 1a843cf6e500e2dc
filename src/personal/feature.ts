/*
 * Gathers the screens, dialogs and overlays for the user's own matters into one object that can be
 * passed to `registerFeatures`. The imports are static, so loading this module loads all of them
 * at once.
 */
import type { Feature } from '@/core/feature';
import Announcement from './announcements/Announcement';
import Announcements from './announcements/Announcements';
import CompulsoryAnnouncement from './announcements/CompulsoryAnnouncement';
import Awards from './awards/Awards';
import BadgeDetailModal from './awards/BadgeDetailModal';
import Badges from './awards/Badges';
import AwardsOverlay from './AwardsOverlay';
import CongratsOverlay from './CongratsOverlay';
import Leaderboards from './leaderboards/Leaderboards';
import Other from './menu/Other';
import Notifications from './notifications/Notifications';
import OtherAbout from './OtherAbout';
import Profile from './profile/Profile';
import ProfilePhotoModal from './profile/ProfilePhotoModal';
import Settings from './settings/Settings';
import SettingsAppearance from './settings/SettingsAppearance';
import SettingsCellular from './settings/SettingsCellular';
import SettingsFoundation from './settings/SettingsFoundation';
import SettingsLanguage from './settings/SettingsLanguage';
import SettingsNotification from './settings/SettingsNotification';
import SettingsPassword from './settings/SettingsPassword';

/**
 * The keys are the names by which the app asks for an entry: `badgeDetail` is also the key of that
 * dialog's data in `ModalData`, and `Badges` that of its route parameters. The screens are written
 * in shorthand, so renaming an import here also renames its screen.
 */
export const feature: Feature = {
  dialogs: {
    badgeDetail: BadgeDetailModal,
    profilePhoto: ProfilePhotoModal,
  },
  parts: {
    AwardsOverlay,
    CongratsOverlay,
  },
  screens: {
    Announcement,
    Announcements,
    Awards,
    Badges,
    CompulsoryAnnouncement,
    Leaderboards,
    Notifications,
    Other,
    OtherAbout,
    Profile,
    Settings,
    SettingsAppearance,
    SettingsCellular,
    SettingsFoundation,
    SettingsLanguage,
    SettingsNotification,
    SettingsPassword,
  },
};
