import { isHtml } from '@/core/text';
import { asFailure } from '@/net/failure';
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

/** Old servers refuse with a text, newer ones with a record that has it. */
function refusalText(body: unknown): string | undefined {
  const text = typeof body === 'object' ? (body as { Message?: unknown } | null)?.Message : body;
  return typeof text === 'string' && !isHtml(text) ? text : undefined;
}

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
    const outcome = Number(data?.Status);
    return outcome === 1 || outcome === 2 ? { showSuccessModal: outcome === 1 } : {};
  } catch (reason) {
    return { refusal: refusalText(asFailure(reason).response?.data) };
  }
}
