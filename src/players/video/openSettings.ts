/*
 * Opens the settings dialog for a video with its rate and tracks as they are at that moment. A
 * chosen rate goes to the host and a chosen subtitle to the player, and either choice closes the
 * dialog.
 */
import { language } from '@/core/language';
import { hide, modals, show } from '@/core/modal';
import { store } from '@/core/store';
import { keyValue } from '@/platform/keyValue';
import type { VideoHost } from './host';
import { getTranslatedLanguage } from './subtitles';
import { isVideoRateChangeable } from '@/core/rules/switches';
import type { UnitVideo } from './UnitVideo';

const hour = 60 * 60 * 1000;

/** The next videos of the hour play at the same rate, unless this one was downloaded. */
function handleVideoRate(rate: number, { setRate, fileUri }: VideoHost): void {
  setRate(rate);
  // Kept as the time it runs out, a hyphen and the rate: 1.25 chosen at 1000000 becomes
  // "4600000-1.25". If storing fails, the rate still holds for this video.
  if (!fileUri)
    keyValue.setItem('VIDEO_RATE', `${Date.now() + hour}-${rate}`).catch(() => undefined);
  store.dispatch(hide());
}

export function openSettings(host: VideoHost, player: UnitVideo): void {
  const { tracks, track } = player.state;
  store.dispatch(
    show(modals.videoSettings, {
      isVideoRateChangable: isVideoRateChangeable(),
      rate: player.rate,
      handleVideoRate: (rate) => handleVideoRate(rate, host),
      isSubtitleChangable: tracks.length > 0,
      subtitles: tracks.map(
        // Some come without any language.
        ({ language: code }, index) =>
          getTranslatedLanguage(code) || `${language.videoSubtitle} ${index + 1}`,
      ),
      selectedSubtitle: track,
      handleSelectSubtitle: (index) => {
        player.chooseTrack(index);
        store.dispatch(hide());
      },
    }),
  );
}
