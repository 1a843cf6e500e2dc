import { useEffect } from 'react';
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { turkishToUpper, useLanguage } from '@/core/language';
import { hide, modals, show } from '@/core/modal';
import { store } from '@/core/store';
import { actuatedNormalize, designWidth, fontFamily, Text, Touchable } from '@/core/ui';
import { CardTags } from '@/core/ui/CardTags';
import { IconButton } from '@/core/ui/IconButton';
import type { ActivityRecord } from '@/net/records';
import { useActivityScreen } from '../screen/context';
import { openCertificate } from '../dialogs/openCertificate';
import { CoverPicture } from './CoverPicture';
import { firstUnit, headerButton, headerTags } from './headerChoices';

interface Props {
  activity: ActivityRecord;
  /** The navigation header shows, so the picture needs no buttons of its own. */
  headerShown?: boolean;
}

/** They have still to be read, as how an exam has ended. Other dialogs belong to what was shown before. */
const messages: readonly unknown[] = [modals.error, modals.info, modals.examFinish];

/** The activity's picture, which fills the slot while nothing is selected. */
export function ActivityDetailHeader({ activity, headerShown }: Props) {
  const language = useLanguage();
  const { setUnit } = useActivityScreen();
  useEffect(() => {
    if (!messages.includes(store.getState().modal.modalType)) store.dispatch(hide());
  }, []);

  const start = () => {
    const unit = firstUnit(activity);
    if (unit) setUnit(unit);
  };
  const button = headerButton(activity);
  return (
    <View style={styles.header}>
      <CoverPicture path={activity.largeImageFileName} />
      {headerShown ? <View /> : <TopRow activity={activity} />}
      <View style={styles.bottom}>
        <CardTags tags={headerTags(activity)} style={styles.tags} />
        {button === 'start' && (
          <HeaderButton
            icon={require('@assets/images/playCircleIcon.png')}
            label={language.startNow}
            onPress={start}
          />
        )}
        {button === 'certificate' && (
          <HeaderButton
            icon={require('@assets/images/certificateIcon.png')}
            label={language.seeCertificate}
            onPress={() => openCertificate(activity)}
          />
        )}
      </View>
    </View>
  );
}

function TopRow({ activity }: { activity: ActivityRecord }) {
  const { back, other } = useLanguage();
  const { backFunction, setFavourite } = useActivityScreen();
  const openMenu = () => {
    const { certificate = false, certificateLink, objectID, userHasFavorited = false } = activity;
    store.dispatch(
      show(modals.activityActions, {
        activity: { certificate, certificateLink },
        func: () => void setFavourite(!userHasFavorited),
        userHasFavorited,
        objectID,
      }),
    );
  };
  return (
    <View style={styles.top}>
      <IconButton
        label={back}
        icon={require('@assets/images/backArrow.png')}
        size={20}
        color="white"
        isDirected
        onPress={backFunction}
        style={styles.round}
      />
      <IconButton
        label={other}
        icon={require('@assets/images/threeDotsIcon.png')}
        size={20}
        color="white"
        onPress={openMenu}
        style={styles.round}
      />
    </View>
  );
}

interface ButtonProps {
  icon: ImageSourcePropType;
  label: string;
  onPress: () => void;
}

const HeaderButton = ({ icon, label, onPress }: ButtonProps) => (
  <Touchable onPress={onPress} style={styles.button}>
    <Image source={icon} tintColor="#121212" style={styles.buttonIcon} />
    <Text numberOfLines={2} style={styles.buttonText}>
      {turkishToUpper(label)}
    </Text>
  </Touchable>
);

const edge = designWidth / 24;

const styles = StyleSheet.create({
  header: {
    backgroundColor: '#2B3540',
    flex: 1,
    justifyContent: 'space-between',
    overflow: 'hidden',
    padding: edge,
  },
  top: { flexDirection: 'row', justifyContent: 'space-between' },
  round: {
    alignItems: 'center',
    backgroundColor: 'rgba(0,0,0,0.35)',
    borderRadius: 20,
    height: 40,
    justifyContent: 'center',
    width: 40,
  },
  bottom: {
    alignItems: 'flex-end',
    flexDirection: 'row',
    gap: 12,
    justifyContent: 'space-between',
  },
  tags: { flexShrink: 1 },
  button: {
    alignItems: 'center',
    backgroundColor: 'white',
    borderRadius: 8,
    flexDirection: 'row',
    flexShrink: 1,
    gap: 7,
    marginStart: 'auto',
    minHeight: 40,
    paddingHorizontal: 13,
    paddingVertical: 7,
  },
  buttonIcon: { height: 19, width: 19 },
  buttonText: {
    color: '#121212',
    flexShrink: 1,
    fontFamily: fontFamily.bold,
    fontSize: actuatedNormalize(14),
  },
});
