/** Only a page that fills the screen may be turned, and not in every browser. */
type Turnable = ScreenOrientation & { lock?: (orientation: 'landscape') => Promise<void> };

export async function lockPortrait(): Promise<void> {
  if (document.fullscreenElement) await document.exitFullscreen();
}
export async function unlockOrientation(): Promise<void> {}

export async function lockLandscape(): Promise<void> {
  await document.documentElement.requestFullscreen();
  await (screen.orientation as Turnable).lock?.('landscape');
}
