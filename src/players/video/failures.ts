import dayjs from 'dayjs';
import { Platform } from 'react-native';
import { language } from '@/core/language';
import { modals, show } from '@/core/modal';
import { store } from '@/core/store';
import { saveErrorToFirestore } from '@/core/text';
import { asFailure } from '@/net/failure';
import type { UnitRecord } from '@/net/records';
import { addDocument } from '@/platform/documents';

/**
 * Tells the user that the video can't be played, unless they are on another page by now, and the
 * makers of the app why.
 */
export function tellFailure(
  reason: unknown,
  step: string,
  unit: UnitRecord,
  isSeen: boolean,
): void {
  const { sslPinError, noInternet } = asFailure(reason);
  let text = language.videoCannotBePlayed;
  if (sslPinError) text = language.sslPinningErrorMessage;
  else if (noInternet) text = language.internetError;
  if (isSeen) store.dispatch(show(modals.error, { text }));
  saveErrorToFirestore(reason, step, unit);
}

/** The field names are those of the reports that are already there. */
export function tellImplausibleTime(
  unit: UnitRecord,
  time: string,
  duration: number,
  isFloating = false,
): void {
  const user = store.getState().loginInfo.data;
  const system = Platform.OS === 'ios' ? 'iOS' : 'Android';
  addDocument('VideoDeneyimSüresiHesabıAgustos', {
    kurumKodu: user?.companyUniqueName,
    unit: JSON.stringify(unit),
    toplamSure: time.trim(),
    islemZamani: dayjs().locale('en').format('DD.MM.YYYY HH:mm:ss:SSS'),
    işletimSistemi: `${system}-${user?.userID}${isFloating ? '-Detach' : ''}`,
    videoUzunlugu: duration,
  }).catch(() => undefined);
}
