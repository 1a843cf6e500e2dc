/** How long the user has really watched since the last report, whatever they skipped or repeated. */
export interface WatchTime {
  seconds: number;
  position: number;
}

/** The video has played on to a position. */
export const playedTo = (watched: WatchTime, position: number, rate: number): WatchTime => ({
  seconds: watched.seconds + (position - watched.position) / rate,
  position,
});

/** The video goes on from another place. */
export const movedTo = (watched: WatchTime, position: number): WatchTime => ({
  ...watched,
  position,
});
