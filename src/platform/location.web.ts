import type { Place } from './location';

export type { Place } from './location';

export const isLocationOn = async (): Promise<boolean> => 'geolocation' in navigator;

export const currentPlace = () =>
  new Promise<Place>((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(({ coords }) => resolve(coords), reject, {
      enableHighAccuracy: true,
      maximumAge: 1000,
      timeout: 30_000,
    }),
  );
