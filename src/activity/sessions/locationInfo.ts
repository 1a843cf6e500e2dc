import { atMost } from '@/core/text/waiting';
import { currentPlace, isLocationOn } from '@/platform/location';

/** Milliseconds for which somebody at the door is kept waiting. */
const timeout = 30_000;

/** Also where JavaScript would write 1e-7. */
const plain = (degrees: number): string =>
  String(degrees).includes('e') ? degrees.toFixed(12).replace(/\.?0+$/, '') : String(degrees);

async function find(mayKnow: () => Promise<boolean>): Promise<string | undefined> {
  if (!(await isLocationOn()) || !(await mayKnow())) return undefined;
  const { latitude, longitude } = await currentPlace();
  const isPlace = Number.isFinite(latitude) && Number.isFinite(longitude);
  return isPlace ? `${plain(latitude)},${plain(longitude)}` : undefined;
}

/** Where the user is, as the server reads it: "40.5,-3.75", or " , " when that can't be told. */
export async function locationInfo(mayKnow: () => Promise<boolean>): Promise<string> {
  const place = await atMost(timeout, find(mayKnow)).catch(() => undefined);
  return place ?? ' , ';
}
