import { useEffect } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useLanguage } from '../../language';
import { NavigationService } from '../../navigation';
import { initNotificationBadge, isUnseen } from '../../session/notificationBadge';
import { useAppSelector } from '../../store';
import { Colors } from '../../theme/colors';
import { actuatedNormalize, designWidth, isDevicePad } from '../sizes';
import { useIsDark } from '../../theme';
import { Touchable } from '../Touchable';
import { UserPhoto } from '../UserPhoto';
import { logBellClick } from './bellClick';
import { headerEdge } from './edge';

const reloadEvery = 15 * 60 * 1000;

export function HeaderBellAndProfile() {
  useEffect(() => {
    const timer = setInterval(() => void initNotificationBadge(), reloadEvery);
    return () => clearInterval(timer);
  }, []);
  return (
    <View style={styles.row}>
      <Bell />
      <Photo />
    </View>
  );
}

function Bell() {
  const { notifications } = useLanguage();
  const isDark = useIsDark();
  const hasUnread = useAppSelector(({ settings }) => settings.notifications.some(isUnseen));
  return (
    <Touchable
      accessibilityLabel={notifications}
      onPress={() => {
        logBellClick();
        void NavigationService.navigate('Notifications');
      }}
    >
      <Image
        source={require('@assets/images/bellIcon.png')}
        resizeMode="contain"
        tintColor={isDark ? 'white' : 'black'}
        style={styles.bell}
      />
      {hasUnread && <View testID="unread" style={styles.dot} />}
    </Touchable>
  );
}

function Photo() {
  const { profile } = useLanguage();
  const path = useAppSelector((state) => state.userInfo.user?.PhotoURL);
  return (
    <Touchable
      accessibilityLabel={profile}
      onPress={() => void NavigationService.navigate('Profile')}
    >
      <UserPhoto path={path} size={photoSize} />
    </Touchable>
  );
}

const photoSize = Math.round(designWidth / 12);
const dotSize = Math.round(designWidth / 40);

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    bottom: isDevicePad ? 10 : 0,
    flexDirection: 'row',
    gap: actuatedNormalize(15),
    marginEnd: headerEdge,
  },
  bell: { height: designWidth / 17, width: designWidth / 17 },
  dot: {
    backgroundColor: Colors.notificationPointColor,
    borderRadius: dotSize / 2,
    end: isDevicePad ? -10 : -5,
    height: dotSize,
    position: 'absolute',
    top: isDevicePad ? -20 : -5,
    width: dotSize,
  },
});
