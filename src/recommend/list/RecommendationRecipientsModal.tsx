import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { DialogButton, DialogCard, runThenHide, DialogTitle, type DataOf } from '@/core/modal';
import { writtenDate } from '@/core/rules';
import { Colors, designWidth, fontFamily, sized, Text, Touchable } from '@/core/ui';
import { IconButton } from '@/core/ui/IconButton';
import { UserPhoto } from '@/core/ui/UserPhoto';
import type { Recipient } from '@/net/records';
import { partyOf, type Party } from './recipients';

declare module '@/core/modal/kinds' {
  interface ModalData {
    recommendationRecipients: {
      header: string;
      userList: readonly Recipient[];
      onPressUser: (party: Party) => void;
      onPressRemove: (recommendationId: number) => void;
    };
  }
}

/** Everybody whom one thing was recommended to. */
export default function RecommendationRecipientsModal({
  data,
}: {
  data: DataOf<'recommendationRecipients'>;
}) {
  const { downloadModalClose, toCancel, socialGroup } = useLanguage();
  return (
    <DialogCard
      style={styles.card}
      buttons={<DialogButton label={downloadModalClose} onPress={() => runThenHide()} />}
    >
      <DialogTitle style={styles.header}>{data.header}</DialogTitle>
      {data.userList.map((recipient) => {
        const party = partyOf(recipient);
        const { RecommendationID: id, RecommendedDate } = recipient;
        return (
          <View key={id} style={styles.row}>
            <Touchable
              onPress={() => runThenHide(() => data.onPressUser(party))}
              style={styles.party}
            >
              <UserPhoto path={party.picture} size={designWidth * 0.09} />
              <View style={styles.texts}>
                <Text numberOfLines={1} style={styles.name}>
                  {party.name}
                </Text>
                {party.isGroup && <Text style={styles.grey}>{socialGroup}</Text>}
                <Text style={styles.grey}>{writtenDate(RecommendedDate, 'DD.MM.YYYY HH:mm')}</Text>
              </View>
            </Touchable>
            <IconButton
              label={`${toCancel}: ${party.name}`}
              icon={require('@assets/images/closeIcon.png')}
              size={10}
              color="white"
              hitSlop={8}
              onPress={() => data.onPressRemove(id)}
              style={styles.remove}
            />
          </View>
        );
      })}
    </DialogCard>
  );
}

const styles = StyleSheet.create({
  card: { maxHeight: 430 },
  header: { color: 'black', fontFamily: fontFamily.bold, fontSize: sized(20), marginVertical: 10 },
  row: { alignItems: 'center', flexDirection: 'row', gap: 10, marginVertical: 10 },
  party: { alignItems: 'center', flex: 1, flexDirection: 'row', gap: 10 },
  texts: { flex: 1, minWidth: 0 },
  name: { color: 'black', fontFamily: fontFamily.semiBold, fontSize: sized(15) },
  grey: { color: '#6b6b6b', fontSize: sized(12) },
  remove: { backgroundColor: Colors.primaryRed, borderRadius: 6, padding: 9 },
});
