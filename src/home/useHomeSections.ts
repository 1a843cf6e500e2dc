import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { openCompulsorySurvey } from '@/core/session/compulsorySurvey';
import { sessionOwner } from '@/core/session/owner';
import { store, useAppSelector } from '@/core/store';
import {
  setCameFromLoginScreen,
  setIdOfTheContentThatNeedsToBeUpdated,
  setLists,
} from '@/core/store/objectLists';
import { usePaging } from '@/core/ui/usePages';
import { sendClickUserLog } from '@/net/usageLogs';
import { onPresenceChange } from '@/platform/appPresence';
import { loadHome } from './loadSections';
import { clickLogOf, type PressedItemInfo } from './press';
import { refreshContent, refreshPressed } from './refreshSections';
import { isOn, withMore } from './sections';

/** Seconds after which the stored sections are loaded whole. */
const freshFor = 300;

/** The sections of the home screen, as the store keeps them from one start to the next. */
export function useHomeSections() {
  const { lists, updateTime } = useAppSelector((state) => state.objectLists);
  const customizations = useAppSelector((state) => state.customization.afterLoginCustomization);
  const owner = useRef(sessionOwner());
  const { busy, failure, refresh, loadMore } = usePaging(loadHome, (items, isFirstPage) => {
    // The user may have left meanwhile.
    if (owner.current !== sessionOwner()) return;
    const shown = store.getState().objectLists.lists;
    store.dispatch(setLists(isFirstPage ? [...items] : withMore(shown, items)));
    if (isFirstPage) store.dispatch(setIdOfTheContentThatNeedsToBeUpdated(null));
  });

  const isReloading = useRef(false);
  useEffect(() => {
    isReloading.current = busy === 'refresh';
  }, [busy]);

  const pressed = useRef<PressedItemInfo>(undefined);
  const press = useCallback((info: PressedItemInfo) => {
    const log = clickLogOf(info);
    if (log) sendClickUserLog(log);
    pressed.current = info;
  }, []);
  const refreshAfterPress = useCallback(() => {
    const info = pressed.current;
    pressed.current = undefined;
    if (info) void refreshPressed(info);
    return info !== undefined;
  }, []);

  /** Loads no more than may have changed, unless it is all too old or the user asks for it. */
  const update = useCallback(
    (isForced: boolean) => {
      void openCompulsorySurvey().catch(() => undefined);
      if (refreshAfterPress()) return;
      const known = store.getState().objectLists;
      const isOld = known.cameFromLoginScreen || Date.now() - known.updateTime > freshFor * 1000;
      const marked = known.IdOfTheContentThatNeedsToBeUpdated;
      if (known.cameFromLoginScreen) store.dispatch(setCameFromLoginScreen(false));
      if (isForced || (isOld && !isReloading.current)) void refresh();
      else if (marked && !isOld) void refreshContent(marked);
    },
    [refresh, refreshAfterPress],
  );

  const isNew = useRef(true);
  useFocusEffect(
    useCallback(() => {
      update(isNew.current);
      isNew.current = false;
    }, [update]),
  );

  // A link may have led out of the app.
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) return;
    return onPresenceChange((isPresent) => isPresent && refreshAfterPress());
  }, [isFocused, refreshAfterPress]);

  return {
    sections: lists.filter(({ type }) => isOn(type, customizations)),
    wasLoaded: updateTime > 0,
    isLoading: busy !== undefined,
    hasFailed: failure !== undefined,
    press,
    reload: useCallback(() => update(true), [update]),
    loadMore,
  };
}
