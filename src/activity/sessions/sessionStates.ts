import type { ImageSourcePropType } from 'react-native';
import { virtualClassStatus } from '@/core/enumerations';
import { Colors } from '@/core/ui';

export interface SessionState {
  icon: ImageSourcePropType;
  color: string;
  /** It is running. */
  isActive?: boolean;
  isJoin?: boolean;
}

const { attended, ended, notAttended, continuing, nextSession, notStarted } = virtualClassStatus;
const check = require('@assets/images/checkIcon.png');

/** How a session stands for the user; a server may know states that the app doesn't. */
export const sessionStates: Readonly<Record<string, SessionState | undefined>> = {
  [attended]: { icon: check, color: Colors.sessionAttendedColor },
  [ended]: { icon: check, color: Colors.sessionEndedColor },
  [notAttended]: {
    icon: require('@assets/images/closeIcon.png'),
    color: Colors.sessionNotAttendedColor,
  },
  [continuing]: {
    icon: require('@assets/images/redoIcon.png'),
    color: Colors.sessionContinuingColor,
    isActive: true,
    isJoin: true,
  },
  [nextSession]: {
    icon: require('@assets/images/leftToRightArrow.png'),
    color: Colors.sessionNextColor,
    isJoin: true,
  },
  [notStarted]: {
    icon: require('@assets/images/minusIcon.png'),
    color: Colors.sessionNotStartedColor,
  },
};
