import { virtualClassStatus } from '@/core/enumerations';
import { perform } from '@/core/session/ask';
import { isCheckInOpen } from '@/core/rules/switches';
import { useSwitch } from '@/core/rules/useSwitch';
import { store, useAppSelector } from '@/core/store';
import { addInClassSession, sessionKey } from '@/core/store/inClassSessions';
import type { SessionRecord, UnitRecord } from '@/net/records';
import { sendCameToSessionPlace } from '@/net/units';
import { handlePermission } from '@/platform/permissions';
import { locationInfo } from './locationInfo';

const open: readonly string[] = [virtualClassStatus.continuing, virtualClassStatus.nextSession];

/** Whether a participant may say now that they have come to a session. */
export function useCanCheckIn(unit: UnitRecord, isRegistered: boolean) {
  const isOpen = useSwitch(isCheckInOpen);
  const joined = useAppSelector((state) => state.inClassSessions.inClassSessions);
  return ({ virtualClassStatus: status, userHasAttended, sessionNo }: SessionRecord): boolean =>
    isOpen &&
    isRegistered &&
    !unit.isLocked &&
    open.includes(status) &&
    // The server leaves it out until it knows.
    userHasAttended == null &&
    !joined.includes(sessionKey(unit.unitID, sessionNo));
}

let isRunning = false;

/**
 * Tells the server that the user is there, and where that is. `reload` goes on behind the same
 * loading dialog. Answers whether the server knows now; the user learns when it doesn't.
 */
export async function checkIn(
  { activity, unitID }: UnitRecord,
  { sessionNo }: SessionRecord,
  reload?: () => Promise<unknown>,
): Promise<boolean> {
  if (isRunning) return false;
  isRunning = true;
  const isDone = await perform(async () => {
    const place = await locationInfo(() => handlePermission('location'));
    await sendCameToSessionPlace(activity, unitID, sessionNo, place);
    // What it shows in the meantime stays when it can't be loaded.
    await reload?.().catch(() => undefined);
  });
  isRunning = false;
  if (isDone) store.dispatch(addInClassSession(sessionKey(unitID, sessionNo)));
  return isDone;
}
