import { memo, useState } from 'react';
import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';
import { activityUnitTypes, getUnitProperties } from '@/core/enumerations';
import { useLanguage } from '@/core/language';
import { modals, show } from '@/core/modal';
import { canGoDetail, isAlreadyDownloaded, isDownloandable } from '@/core/rules';
import { store, useAppSelector } from '@/core/store';
import {
  actuatedNormalize,
  Colors,
  designWidth,
  fontFamily,
  Text,
  Touchable,
  useThemeColors,
} from '@/core/ui';
import { MenuButton } from '@/core/ui/MenuButton';
import type { UnitRecord } from '@/net/records';
import { startUnitDownload } from '@/players';
import { useActivityScreen } from '../screen/context';
import { sendClickLog } from './unitClickLog';
import { UnitStatusIcons } from './UnitStatusIcons';
import { kindAndDuration, unitResult } from './unitTexts';

interface Props {
  unit: UnitRecord;
  /** Its number in the whole activity. */
  count: number;
  isActive: boolean;
  isRegistered?: boolean;
}

/** Whether the unit has a screen of its own. A task has one once the user is registered. */
function hasDetail(unit: UnitRecord, isRegistered?: boolean): boolean {
  const { type } = getUnitProperties(unit);
  if (type === activityUnitTypes.task && !unit.isLocked && !isRegistered) return false;
  return canGoDetail(type);
}

/** A unit in the list of an activity's contents. */
export const ActivityUnitRow = memo(function ActivityUnitRow(props: Props) {
  const { unit, count, isActive, isRegistered } = props;
  const { primaryTextColor, questionSeperator } = useThemeColors();
  const { setUnit } = useActivityScreen();
  const [isPreparing, setPreparing] = useState(false);
  const download = async () => {
    setPreparing(true);
    await startUnitDownload(unit);
    setPreparing(false);
  };
  const press = () => {
    setUnit(unit);
    sendClickLog(unit, count);
  };
  const [numberColor, titleColor] = isActive
    ? [primaryTextColor, Colors.swipeActiveTextColor]
    : [Colors.swipeActiveTextColor, primaryTextColor];
  return (
    <View style={[styles.row, { borderBottomColor: questionSeperator }]}>
      <Touchable aria-current={isActive || undefined} onPress={press} style={styles.main}>
        <Text style={[styles.number, count > 99 && styles.longNumber, { color: numberColor }]}>
          {count}
        </Text>
        <View style={styles.body}>
          <Text numberOfLines={2} style={[styles.title, { color: titleColor }]}>
            {getUnitProperties(unit).title?.trim()}
          </Text>
          <SecondLine unit={unit} />
        </View>
        <UnitStatusIcons unit={unit} />
      </Touchable>
      {hasDetail(unit, isRegistered) ? (
        <UnitMenu unit={unit} onDownload={() => void download()} />
      ) : (
        <View style={styles.menu} />
      )}
      {isPreparing && <ActivityIndicator size={30} style={styles.busy} />}
    </View>
  );
});

function SecondLine({ unit }: { unit: UnitRecord }) {
  useLanguage();
  const { transparentText } = useThemeColors();
  const isDownloaded = useAppSelector(({ activity }) =>
    Boolean(isAlreadyDownloaded(activity.downloadedList.activities, unit.unitID)),
  );
  const result = unitResult(unit);
  return (
    <View style={styles.second}>
      <Text style={[styles.small, { color: transparentText }]}>{kindAndDuration(unit)}</Text>
      {result && (
        <Text style={[styles.small, styles.result, { color: result.color }]}>{result.text}</Text>
      )}
      {isDownloaded && (
        <Image
          source={require('@assets/images/cloudDownloadIcon.png')}
          tintColor={transparentText}
          style={styles.cloud}
        />
      )}
    </View>
  );
}

function UnitMenu({ unit, onDownload }: { unit: UnitRecord; onDownload: () => void }) {
  const { threeDotsClick, onDetailPress } = useActivityScreen();
  const openMenu = () => {
    threeDotsClick();
    const { activities } = store.getState().activity.downloadedList;
    store.dispatch(
      show(modals.unitDownloadOrDetail, {
        download_func: onDownload,
        seeDetail_func: () => onDetailPress(unit, false, true),
        already_dowloaded: isAlreadyDownloaded(activities, unit.unitID),
        DownloadOpen: isDownloandable(getUnitProperties(unit).type, unit.isLocked),
        GoToDetail: true,
      }),
    );
  };
  return (
    <MenuButton
      about={getUnitProperties(unit).title?.trim()}
      size={20}
      onPress={openMenu}
      style={styles.menu}
    />
  );
}

const edge = designWidth / 18;
const titleLine = actuatedNormalize(23);
const smallLine = actuatedNormalize(18);
const gap = 4;
const padding = 13;

/** The same for all, with room for two lines of title: a long list can open at any row. */
export const unitRowHeight = 2 * (titleLine + padding) + gap + smallLine;

const styles = StyleSheet.create({
  row: {
    borderBottomWidth: 1,
    flexDirection: 'row',
    marginStart: edge,
    minHeight: unitRowHeight,
  },
  main: { alignItems: 'center', flex: 1, flexDirection: 'row', gap: 12, paddingVertical: padding },
  number: {
    fontFamily: fontFamily.bold,
    fontSize: actuatedNormalize(17),
    minWidth: actuatedNormalize(24),
  },
  longNumber: { minWidth: actuatedNormalize(37) },
  body: { flex: 1, gap },
  title: {
    fontFamily: fontFamily.semiBold,
    fontSize: actuatedNormalize(17),
    lineHeight: titleLine,
  },
  second: { alignItems: 'center', columnGap: 10, flexDirection: 'row', flexWrap: 'wrap' },
  small: { fontSize: actuatedNormalize(14), lineHeight: smallLine },
  result: { fontFamily: fontFamily.semiBold },
  cloud: { height: 16, width: 16 },
  menu: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 48,
    width: 34 + edge,
  },
  busy: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
