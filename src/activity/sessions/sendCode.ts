import { serverText } from '@/core/text/htmlWords';
import { asFailure } from '@/net/failure';
import { number, read, record, text } from '@/net/schema';
import { sendCameToSessionPlaceFromQrCode } from '@/net/units';
import { checkPermission } from '@/platform/permissions';
import { locationInfo } from './locationInfo';
import type { SessionCode } from './sessionCode';

interface CodeReply {
  /** There when the server has recorded it: whether a dialog says so. */
  showSuccessModal?: boolean;
  /** Why it hasn't, where it tells. */
  refusal?: string;
}

const answer = record({ Status: number, Message: text });

/** Old servers refuse with a text, newer ones with a record that has it. */
const refusalText = (body: unknown): string | undefined =>
  serverText(read(text, body) ?? read(answer, body)?.Message);

/** Nobody who scans is asked for their place: it goes along where the app may know it. */
export async function sendCode({ ActivityID, UnitID, SessionID }: SessionCode): Promise<CodeReply> {
  const place = await locationInfo(() => checkPermission('location'));
  try {
    const { status, data } = await sendCameToSessionPlaceFromQrCode(
      ActivityID,
      UnitID,
      SessionID,
      place,
    );
    if (status !== 200) return { refusal: refusalText(data) };
    const outcome = read(answer, data)?.Status;
    return outcome === 1 || outcome === 2 ? { showSuccessModal: outcome === 1 } : {};
  } catch (reason) {
    return { refusal: refusalText(asFailure(reason).response?.data) };
  }
}
