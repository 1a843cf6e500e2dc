import { useFocusEffect, useNavigation, type NavigationProp } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { unitType } from '@/core/enumerations';
import { modals, show } from '@/core/modal';
import { NavigationService } from '@/core/navigation';
import { allDialogsLeft, isDialogOpen, untilLedBack } from '@/core/navigation/arrivals';
import type { GetActivityDetail } from '@/core/navigation/followUnit';
import { isVideoPlaying } from '@/core/navigation/watching';
import { getHiddenSurveysQueryString } from '@/core/session/hiddenSurveys';
import { store } from '@/core/store';
import { sessionOwner } from '@/core/store/owner';
import { useLateDelivery } from '@/core/ui/useLateDelivery';
import type { UnitRecord } from '@/net/records';
import type { ActivityScreen } from './context';
import { setFavourite } from './favourite';
import { firstLoad } from './firstLoad';
import { videoToTakeOver } from '../slot/floatingVideo';
import { openSurvey } from '../completion/openSurvey';
import { openUnit } from './openUnit';
import type { ActivityDetailParams } from './params';
import { useActivity } from './useActivity';
import { useCompletion } from '../completion/useCompletion';
import { useLeave } from '@/core/navigation/useLeave';
import { useMissedLoads } from './useMissedLoads';
import { useSelection } from '../slot/useSelection';
import { useSequentialPlay } from '../completion/useSequentialPlay';
import { useSlotVideo } from '../slot/useSlotVideo';
import { useStable } from './useStable';
import { holdPortrait } from './useVisit';

/** The activity of the screen, what is selected in it, and all that can be done with it. */
export function useActivityDetail(params: ActivityDetailParams, openedId: number) {
  const navigation = useNavigation<NavigationProp<{ ActivityDetail: ActivityDetailParams }>>();
  const { isHere, leave } = useLeave();
  const { activity, isLoaded, load, change } = useActivity(params.activity);
  const [takenOver] = useState(() =>
    videoToTakeOver(store.getState().detachVideo, openedId, params.activeUnitIdFromDetachVideo),
  );
  const selection = useSelection({
    wantedUnitID: params.SelectedUnitId,
    floatingId: takenOver.unitRecordId,
  });
  const slot = useSlotVideo({ activity, selection, takenOver });
  const { unitsArray: units, onFullScreen } = slot.video;
  const leaveFullscreen = () => {
    if (!slot.isFullscreen) return;
    onFullScreen(false);
    holdPortrait();
  };
  const play = useSequentialPlay({ units, selection, leaveFullscreen });
  const completion = useCompletion({ play, mayShow: () => isHere() && !isVideoPlaying() });
  const [reloads, setReloads] = useState(0);
  const [unitIsLoading, setUnitIsLoading] = useState(false);
  /** A registration can lead to another activity than the one that was opened. */
  const activityId = useRef(openedId);
  const hasComeBefore = useRef(false);
  const missed = useMissedLoads(isHere);

  const getActivityDetail: GetActivityDetail = async (
    id,
    isFirst = false,
    fromSuggested = null,
    recommendationId = null,
    completedUnitId = null,
  ) => {
    activityId.current = id;
    if (completedUnitId !== null) play.hold(completedUnitId);
    const registerable = fromSuggested ?? params.fromSuggested ?? null;
    const hiddenSurveys = getHiddenSurveysQueryString(true);
    const question = [id, registerable, recommendationId, hiddenSurveys] as const;
    const ask = () => load([...question], selection.followLoad);
    if (isFirst) return completion.begin(await ask());
    const [loaded, reported] = await missed.follow(ask, completedUnitId, catchUp);
    // Coming back loads it again, and what follows from it comes then.
    if (!isHere() || (!reported.length && !navigation.isFocused())) return;
    // Nothing comes above a playing video: what follows does so once nobody watches.
    if (isVideoPlaying()) return missed.keep(reported);
    // It lasts until the user has closed all that it shows.
    for (const unitID of reported.length ? reported : [null])
      void completion.follow(loaded, unitID);
  };

  function choose(unit: UnitRecord | null): void {
    // What is in the player already goes on as if nobody had touched it.
    if (unit?.id !== selection.unit?.id) play.cancel();
    selection.select(unit);
  }

  const reloadOnly = () =>
    load([activityId.current, params.fromSuggested ?? null], selection.followReload);

  /** While a video plays only the page is brought up to date. */
  const catchUp = (): Promise<unknown> =>
    isVideoPlaying() ? reloadOnly() : screen.getActivityDetail(activityId.current);

  /** The screen is covered meanwhile; when it fails, what was shown stays. */
  async function whileCovered<T>(reload: () => Promise<T>): Promise<T | undefined> {
    setReloads((running) => running + 1);
    const loaded = await reload().catch(() => undefined);
    setReloads((running) => running - 1);
    return loaded;
  }

  async function start(): Promise<void> {
    const { fromSuggested = false, recommendationID, cameFromQrScreen, showSuccessModal } = params;
    const owner = sessionOwner();
    const begin = () =>
      firstLoad({
        load: async (registerable) => {
          await getActivityDetail(openedId, true, registerable, recommendationID);
          // The next loads ask as this one did.
          if (registerable !== null) navigation.setParams({ fromSuggested: registerable });
        },
        fromSuggested,
        isHere,
        leave,
      });
    // No loading dialog covers the screen while another shows.
    const hasCome = await (isDialogOpen() ? whileCovered(begin) : begin());
    if (!hasCome) return;
    // The next link to the same place leads there again.
    if (isHere())
      navigation.setParams({ SelectedUnitId: undefined, navigateToCommentsParams: undefined });
    // What follows would take the place of a dialog that somebody reads.
    await allDialogsLeft();
    // Also elsewhere: whoever confirms an announcement of the activity is led home.
    if (cameFromQrScreen && showSuccessModal && owner === sessionOwner())
      store.dispatch(show(modals.participationSuccess, {}));
    if (!isHere()) return;
    const { opened } = completion;
    // The time of an exam runs; where it has opened, the survey comes with the next visit.
    if (opened.current && (!(await untilLedBack()) || navigation.isFocused()))
      openSurvey(opened.current);
  }

  useLateDelivery(async (unitIDs) => {
    // Coming back loads it in any case.
    if (!navigation.isFocused()) return;
    const { unit } = selection;
    const isDelivered = unitIDs
      ? unit && unitIDs.includes(unit.unitID)
      : unit?.unitType === unitType.exam;
    const reload = isVideoPlaying()
      ? reloadOnly()
      : getActivityDetail(activityId.current, false, null, null, isDelivered ? unit?.unitID : null);
    await reload.catch(() => undefined);
  });

  const screen = useStable<ActivityScreen>({
    isHere,
    getActivityDetail,
    onRefresh: async (likeToggled) => {
      if (likeToggled)
        change(({ userHasLiked, likeCount = 0 }) => ({
          userHasLiked: !userHasLiked,
          likeCount: likeCount + (userHasLiked ? -1 : 1),
        }));
      else await whileCovered(reloadOnly);
    },
    setUnit: choose,
    onPressTeaser: () => choose(null),
    onDetailPress: (unit, openSecondTab, fromMenu) => {
      if (activity) openUnit(unit, { activity, screen, openSecondTab, fromMenu });
    },
    threeDotsClick: slot.openMenu,
    changeActivityUnitLoading: () => setUnitIsLoading((isLoading) => !isLoading),
    setFavourite: async (isFavourite) => {
      if (activity)
        await setFavourite(activity, isFavourite, (userHasFavorited) =>
          change(() => ({ userHasFavorited })),
        );
    },
    backFunction: () => {
      holdPortrait();
      if (slot.isFullscreen) slot.video.onFullScreen(false);
      else NavigationService.goBack();
      return true;
    },
  });

  const arrive = useStable({
    run: () => {
      if (hasComeBefore.current) return whileCovered(() => getActivityDetail(activityId.current));
      hasComeBefore.current = true;
      return start();
    },
  });
  useFocusEffect(useCallback(() => void arrive.run(), [arrive]));

  return {
    screen,
    activity,
    /** None until the server has sent it. */
    loaded: isLoaded ? activity : null,
    selection,
    slot: { ...slot, video: { ...slot.video, ...play.video } },
    isBusy: reloads > 0 || unitIsLoading,
  };
}
