import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { shallowEqual } from 'react-redux';
import { useSwitch } from '@/core/rules/useSwitch';
import { controlOfSurveyAndNavigate } from '@/core/session/compulsorySurvey';
import { sessionOwner } from '@/core/store/owner';
import { store, useAppSelector } from '@/core/store';
import {
  setCameFromLoginScreen,
  setIdOfTheContentThatNeedsToBeUpdated,
  setLists,
} from '@/core/store/objectLists';
import { useLateDelivery } from '@/core/ui/useLateDelivery';
import { usePaging } from '@/core/ui/usePages';
import { catchUpOnAll } from '@/net/loadedOnce';
import { loadHome } from './loadSections';
import { refreshContent, refreshProgress } from './refreshSections';
import { isOn, switchedOn, withMore } from './sections/sectionRules';
import { usePressedItem } from './usePressedItem';

/** Seconds after which the stored sections are loaded whole. */
const freshFor = 300;

/** The sections of the home screen, as the store keeps them from one start to the next. */
export function useHomeSections() {
  const sections = useAppSelector(
    (state) => state.objectLists.lists.filter(({ type, data }) => data.length > 0 && isOn(type)),
    shallowEqual,
  );
  const wasLoaded = useAppSelector((state) => state.objectLists.updateTime > 0);
  const owner = useRef(sessionOwner());
  const { busy, failure, refresh, loadMore } = usePaging(loadHome, ({ items }, isFirstPage) => {
    // The user may have left meanwhile.
    if (owner.current !== sessionOwner()) return;
    const shown = store.getState().objectLists.lists;
    store.dispatch(setLists(isFirstPage ? [...items] : withMore(shown, items)));
    if (isFirstPage) store.dispatch(setIdOfTheContentThatNeedsToBeUpdated(null));
  });

  const state = useRef({ isReloading: false, hasFailed: false });
  useEffect(() => {
    state.current = { isReloading: busy === 'refresh', hasFailed: failure !== undefined };
  }, [busy, failure]);
  const { press, refreshAfterPress } = usePressedItem();

  /** Loads no more than may have changed, unless it is all too old or the user asks for it. */
  const update = useCallback(
    (isForced: boolean) => {
      void controlOfSurveyAndNavigate(true).catch(() => undefined);
      if (refreshAfterPress()) return;
      const known = store.getState().objectLists;
      const { isReloading, hasFailed } = state.current;
      // The device's clock may have been set back since.
      const age = Math.abs(Date.now() - known.updateTime);
      const isOld = known.cameFromLoginScreen || hasFailed || age > freshFor * 1000;
      const marked = known.IdOfTheContentThatNeedsToBeUpdated;
      if (known.cameFromLoginScreen) store.dispatch(setCameFromLoginScreen(false));
      if (isForced || (isOld && !isReloading)) void refresh();
      else if (marked && !isOld) void refreshContent(marked);
    },
    [refresh, refreshAfterPress],
  );

  useLateDelivery(refreshProgress);

  // What was off has not been asked for, and the switches may come after the sections.
  const on = useSwitch(switchedOn);
  const loadedWith = useRef(on);
  useEffect(() => {
    if (on !== loadedWith.current && owner.current === sessionOwner()) void refresh();
    loadedWith.current = on;
  }, [on, refresh]);

  const isNew = useRef(true);
  useFocusEffect(
    useCallback(() => {
      update(isNew.current);
      isNew.current = false;
    }, [update]),
  );

  return {
    sections,
    isLoading: busy !== undefined || (!wasLoaded && !failure),
    failure,
    press,
    reload: useCallback(() => {
      update(true);
      catchUpOnAll();
    }, [update]),
    loadMore: useCallback(() => {
      // The list empties when the user leaves, and then its end is near.
      if (owner.current === sessionOwner()) void loadMore();
    }, [loadMore]),
  };
}
