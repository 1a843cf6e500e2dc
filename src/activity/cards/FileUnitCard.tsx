/*
 * Shows a file's type, size and dates, and opens it on a press. Opening first rules out a locked
 * unit and a missing address, then hands the unit to the player. Afterwards the activity is loaded
 * again through followUnit, at a moment that depends on the platform: at once after opening, or on
 * Android when the user returns to the app.
 */
import { useEffect, useEffectEvent } from 'react';
import { Image, Platform, StyleSheet } from 'react-native';
import { getFileType } from '@/core/enumerations';
import { language, useLanguage } from '@/core/language';
import { modals, show } from '@/core/modal';
import { followUnit } from '@/core/navigation/followUnit';
import { store } from '@/core/store';
import { figures } from '@/core/text';
import { actuatedNormalize } from '@/core/ui';
import { failureText } from '@/net/failure';
import { onPresenceChange } from '@/platform/appPresence';
import { downloandOpenFile } from '@/players';
import { useActivityScreen, type UnitCardProps } from '../screen/context';
import { showBlockedStart } from './blockedStart';
import { dateRangeText } from '@/core/rules';
import { CardText } from './CardText';
import { UnitCardButton } from './UnitCardButton';
import { UnitCardFrame } from './UnitCardFrame';

/** A file to read outside the app; having opened it can complete the unit. */
export function FileUnitCard({ unit }: UnitCardProps) {
  const { fileSize, fileType, openFile } = useLanguage();
  const { getActivityDetail, changeActivityUnitLoading } = useActivityScreen();
  const file = unit.course?.fileInfo;
  const reload = () => void followUnit(unit, getActivityDetail);

  // Android shows the file in another app: what it has led to is known when the user is back.
  const comeBack = useEffectEvent(reload);
  // Subscribes once per mount. The effect event lets that one subscription use the latest unit,
  // and the returned value is React's cleanup.
  useEffect(() => {
    if (Platform.OS !== 'android') return undefined;
    let wasAway = false;
    return onPresenceChange((isPresent) => {
      // Must run before wasAway is updated, or a return could not be told from having been here
      // all along.
      if (isPresent && wasAway) comeBack();
      wasAway = !isPresent;
    });
  }, []);

  const open = async () => {
    if (unit.isLocked) return void showBlockedStart(unit.lockReasonText);
    // Without an address there is nothing to open, so the user is told about not being registered.
    if (!unit.playUrl?.playUrl) {
      const { warning: header, userNotRegisteredToCourse: text } = language;
      return void store.dispatch(show(modals.lockedInfo, { header, text }));
    }
    // Takes no argument and is called again after the attempt, so the two calls must stay paired.
    changeActivityUnitLoading();
    // The catch shows the failure and leaves hasOpened undefined, so the code below still runs and
    // nothing is reloaded.
    const hasOpened = await downloandOpenFile(unit).catch((reason: unknown) => {
      store.dispatch(show(modals.error, { text: failureText(reason) }));
    });
    changeActivityUnitLoading();
    if (hasOpened && Platform.OS !== 'android') reload();
  };

  // Has to stay below the hooks, which must run in the same order on each render.
  if (!file) return <UnitCardFrame unit={unit}>{null}</UnitCardFrame>;
  // The size is divided by a million: 2500000 becomes "2.50 MB", and a missing size "0.00 MB".
  const { image, name } = getFileType(file.fileType);
  const dates = unit.unitStartDate && unit.unitEndDate;
  return (
    <UnitCardFrame unit={unit}>
      <Image source={image} resizeMode="contain" style={styles.kind} />
      {dates && <CardText>{dateRangeText(unit.unitStartDate, unit.unitEndDate)}</CardText>}
      <CardText>{`${fileType}: ${name}`}</CardText>
      <CardText>{`${fileSize}: ${figures(`${((file.fileSize ?? 0) / 1_000_000).toFixed(2)} MB`)}`}</CardText>
      <UnitCardButton text={openFile} onPress={() => void open()} />
    </UnitCardFrame>
  );
}

const styles = StyleSheet.create({
  kind: { height: actuatedNormalize(40), width: actuatedNormalize(40) },
});
