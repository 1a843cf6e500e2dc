/*
 * Shows a user's card in a dialog and lets the viewer follow or unfollow that person from it. The
 * caller hands over a user record, which becomes local state in useFollowing; from then on the
 * dialog draws from that state and not from the modal data. A press on the button runs the
 * request, reads the user again from the server and replaces the state, so label, figures and the
 * "following" line change together. An inactive user gets a placeholder picture and a "not found"
 * title instead.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { CloseButton, DialogButton, DialogCard, DialogTitle, type DataOf } from '@/core/modal';
import { perform } from '@/core/session/ask';
import { isGamificationOpen } from '@/core/rules/switches';
import { useAppSelector } from '@/core/store';
import { fullName } from '@/core/text';
import { actuatedNormalize, Colors, designWidth, fontFamily, smallText, Text } from '@/core/ui';
import { UserPhoto } from '@/core/ui/UserPhoto';
import type { UserCard } from '@/net/records';
import { bringTo } from '@/net/repeats';
import { followUser, getUserCardInfo, unfollowUser } from '@/net/socialgroups';
import { UserFigures } from './UserFigures';

/**
 * Adds the userCard kind to the modal module's own interface, which is what lets
 * DataOf<'userCard'> give the component a typed userInfo.
 */
declare module '@/core/modal/kinds' {
  interface ModalData {
    userCard: { userInfo: UserCard };
  }
}

/** Follows or leaves the user; the card then shows what the server knows. */
function useFollowing(initial: UserCard) {
  // The record passed in only seeds the state: a later change of the prop is ignored while the
  // dialog stays mounted.
  const [user, setUser] = useState(initial);
  const [isBusy, setBusy] = useState(false);
  const change = async () => {
    setBusy(true);
    // Only an explicit false means "follow". With true or undefined the press unfollows, and the
    // button's label uses the same test, so the two must be changed together.
    const isWanted = user.isFollowing === false;
    // Asks the server for the present state. Boolean() turns a missing isFollowing into false, so
    // after an unfollow (isWanted false) a record without the field counts as done.
    const isThere = async () => Boolean((await getUserCardInfo(user.id)).isFollowing) === isWanted;
    const isAnswered = await perform(
      () => bringTo(() => (isWanted ? followUser : unfollowUser)(user.id), isThere),
      undefined,
      { isQuiet: true },
    );
    // A server that did nothing may have had it so before.
    const fresh = isAnswered && (await getUserCardInfo(user.id).catch(() => undefined));
    // Without a fresh record the card stays as it was. The catch above also keeps a failed re-read
    // from skipping setBusy(false), which would leave the button disabled.
    if (fresh) setUser(fresh);
    setBusy(false);
  };
  return { user, isBusy, change };
}

/** Who somebody is. */
export default function UserCardModal({ data }: { data: DataOf<'userCard'> }) {
  const { user, isBusy, change } = useFollowing(data.userInfo);
  const { follow, unFollow, following, userNotFound } = useLanguage();
  const ownId = useAppSelector((state) => state.loginInfo.data?.userID);
  const isOpen = isGamificationOpen();
  const { isActive, isFollowing, level, name, surname } = user;
  // The ids are compared as strings, so 7 and "7" are the same user and nobody is offered to
  // follow themselves.
  const canFollow = isActive && user.canFollowAUser && String(user.id) !== String(ownId);
  return (
    <DialogCard
      buttons={
        canFollow && (
          <DialogButton
            label={isFollowing === false ? follow : unFollow}
            disabled={isBusy}
            onPress={() => void change()}
          />
        )
      }
    >
      <View style={styles.close}>
        <CloseButton />
      </View>
      {isActive ? (
        <View style={styles.content}>
          <View style={styles.head}>
            <UserPhoto path={user.PhotoURL} size={photoSize} />
            {isOpen && level?.text ? <Text style={styles.level}>{level.text}</Text> : null}
          </View>
          <DialogTitle style={styles.name}>{fullName({ name, surname }) || '-'}</DialogTitle>
          {user.userproperties.map(({ value }, index) => (
            <Text key={index} style={styles.line}>
              {value}
            </Text>
          ))}
          <UserFigures user={user} hasGamification={isOpen} />
          {isFollowing && <Text style={styles.line}>{following}</Text>}
        </View>
      ) : (
        <View style={styles.content}>
          <View style={styles.nobody}>
            <Image
              source={require('@assets/images/personIcon.png')}
              resizeMode="contain"
              tintColor="white"
              style={styles.person}
            />
          </View>
          <DialogTitle style={styles.name}>{userNotFound}</DialogTitle>
        </View>
      )}
    </DialogCard>
  );
}

/**
 * Must stand before the styles, which read it while the module loads. The photo and the
 * placeholder circle share it, so both states of the card have a head of the same size: a design
 * width of 400 gives 80, with a corner radius of 40.
 */
const photoSize = designWidth / 5;

const styles = StyleSheet.create({
  close: { alignItems: 'flex-end', zIndex: 1 },
  content: { alignItems: 'center', gap: 8, paddingBottom: 12 },
  head: { alignItems: 'center' },
  level: {
    backgroundColor: '#FFD43B',
    borderRadius: 8,
    color: 'black',
    fontFamily: fontFamily.bold,
    fontSize: smallText(13),
    marginTop: -10,
    overflow: 'hidden',
    paddingHorizontal: 8,
    paddingVertical: 2,
    textAlign: 'center',
  },
  name: {
    color: 'black',
    fontFamily: fontFamily.bold,
    fontSize: actuatedNormalize(19),
    textAlign: 'center',
  },
  line: { color: Colors.thirdColor, fontSize: actuatedNormalize(15), textAlign: 'center' },
  nobody: {
    alignItems: 'center',
    backgroundColor: Colors.thirdColor,
    borderRadius: photoSize / 2,
    height: photoSize,
    justifyContent: 'center',
    width: photoSize,
  },
  person: { height: photoSize / 2, width: photoSize / 2 },
});
