/*
 * Keeps the record of a unit's page together with its sessions and the other activities that have
 * the same content. The page starts from the record it was given and fetches the full one when
 * that came from an activity or a catalogue is open. Loads, late deliveries and unmounting share
 * one counter, so that an outdated answer can't overwrite a newer record. A refresh runs all three
 * requests side by side.
 */
import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { language } from '@/core/language';
import { modals, show } from '@/core/modal';
import { NavigationService } from '@/core/navigation';
import { isDialogOpen } from '@/core/navigation/arrivals';
import { perform } from '@/core/session/ask';
import { isCatalogModeOpen } from '@/core/rules/switches';
import { store } from '@/core/store';
import { useLateDelivery } from '@/core/ui/useLateDelivery';
import { useLoad } from '@/core/ui/useLoad';
import { asFailure, failureText } from '@/net/failure';
import type { UnitRecord, UnitRecordId } from '@/net/records';
import { getSessions, getUnitDetail, registeredCourses } from '@/net/units';
import type { UnitDetailParams } from './params';

/** In a catalogue the content counts, in whatever activity it stands. */
async function loadDetail(id: UnitRecordId, courseId: number): Promise<UnitRecord> {
  const unit = await getUnitDetail(isCatalogModeOpen() ? 0 : id, courseId);
  if (!unit?.course) throw new Error('no unit');
  return unit;
}

/** There is nothing to stay for. */
function tellAndLeave(reason: unknown): void {
  const text = failureText(reason);
  const leave = () => void NavigationService.goBack();
  // Offline, going back is handed to the dialog as its func. For other reasons the page is left at
  // once, after the dialog has been dispatched.
  const { noInternet } = asFailure(reason);
  store.dispatch(show(modals.error, noInternet ? { text, func: leave } : { text }));
  if (!noInternet) leave();
}

/** All that the page of a unit shows, and how it is loaded again. */
export function useUnit(params: UnitDetailParams) {
  const navigation = useNavigation();
  // Taken from the first render and kept: later params don't change which unit this page loads.
  const [{ unit: passed, fromActivity }] = useState(params);
  const [unit, setUnit] = useState(passed);
  const [refreshing, setRefreshing] = useState<'byPull' | 'byItself'>();
  // Number of the latest load. A load may write its result only while its own number is still the
  // last.
  const turn = useRef({ last: 0 });
  /** Whether the page could be loaded, where it is. */
  const hasCome = useRef<Promise<boolean>>(undefined);
  const { id, unitID } = passed;
  const courseId = passed.course?.id;

  async function tellOthersMissing() {
    // Why the page itself hasn't come is told by then, and is enough.
    if ((await hasCome.current) === false || !navigation.isFocused() || isDialogOpen()) return;
    const { error: header, unexpectedError: text } = language;
    store.dispatch(show(modals.info, { header, text }));
  }
  const sessions = useLoad(async () => (await getSessions(unitID)).sessions);
  const others = useLoad(async () => {
    if (courseId === undefined) return { registered: [], canRegister: [] };
    try {
      return (await registeredCourses(courseId)).data;
    } catch (reason) {
      // Not awaited: the failure must reach useLoad at once, while the message waits for the
      // page's own load.
      void tellOthersMissing();
      throw reason;
    }
  });

  const load = useCallback(
    async (isFirst: boolean) => {
      // Without a course there is nothing to ask for, and that counts as having come.
      if (courseId === undefined) return true;
      const mine = ++turn.current.last;
      const isCurrent = () => mine === turn.current.last;
      const action = async () => {
        const loaded = await loadDetail(id, courseId);
        if (isCurrent()) setUnit(loaded);
      };
      const explain = (reason: unknown) => {
        // A failure that is outdated, or belongs to a page no longer in front, is kept quiet.
        if (!isCurrent() || !navigation.isFocused()) return;
        if (isFirst) tellAndLeave(reason);
        else if (!isDialogOpen()) store.dispatch(show(modals.error, { text: failureText(reason) }));
      };
      return perform(action, explain, isFirst ? { beginsByItself: true } : { isQuiet: true });
    },
    [id, courseId, navigation],
  );
  useEffect(() => {
    const asked = turn.current;
    if (fromActivity || isCatalogModeOpen()) hasCome.current = load(true);
    // Raising the counter makes answers that are still under way outdated, so they neither set
    // state nor open a dialog after the page has gone.
    return () => void asked.last++;
  }, [fromActivity, load]);

  useLateDelivery(async (unitIDs) => {
    if (courseId === undefined || !unitIDs?.includes(unitID)) return;
    // Reads the counter without raising it: a delivery gives way to any load begun meanwhile, but
    // doesn't cancel one. If load 3 is the last and load 4 starts before the answer, the answer is
    // dropped.
    const { last } = turn.current;
    const loaded = await loadDetail(id, courseId).catch(() => undefined);
    if (loaded && last === turn.current.last) setUnit(loaded);
  });

  const { reload: reloadSessions } = sessions;
  const { reload: reloadOthers } = others;
  /** What is shown stays meanwhile, and when it fails. */
  const refresh = useCallback(
    async (byPull = false) => {
      setRefreshing(byPull ? 'byPull' : 'byItself');
      await Promise.all([load(false), reloadSessions(), reloadOthers()]);
      setRefreshing(undefined);
    },
    [load, reloadSessions, reloadOthers],
  );
  return { unit, setUnit, sessions, others, refreshing, refresh };
}
