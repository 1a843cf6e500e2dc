import * as Location from 'expo-location';

export interface Place {
  latitude: number;
  longitude: number;
}

/** Whether the phone looks for its place at all. */
export const isLocationOn = (): Promise<boolean> => Location.hasServicesEnabledAsync();

/** Where the device is now. It may take long, or never come. */
export async function currentPlace(): Promise<Place> {
  const recent = await Location.getLastKnownPositionAsync({ maxAge: 1000 });
  const accuracy = Location.Accuracy.High;
  return (recent ?? (await Location.getCurrentPositionAsync({ accuracy }))).coords;
}
