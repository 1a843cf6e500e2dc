declare module '@/core/navigation/routes' {
  interface RouteParams {
    CustomFullscreenVideo: {
      videoUrl: string;
      /** "m3u8" for a stream. */
      videoSourceType: string;
      /** Seconds. */
      currentTime: number;
      /** Hands back how far the user has come. */
      setSeekFromFullscreen: (position: number) => void;
    };
  }
}
export {};
