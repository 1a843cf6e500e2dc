import { randomUUID } from 'node:crypto';
import type { BuildConfig } from '../src/platform/config';
import type { System } from './engine';
import type { Disk } from './files';
import type { KeyStore } from './keys';

/** What brings somebody into the app: a link that is followed, a push that is tapped. */
export interface Arrival {
  link?: string;
  push?: Push;
}

export interface Push {
  id: string;
  date: number;
  title: string;
  /** What its server has given it. */
  fields: object;
}

export const home = 'file:///data/app';

/** What outlives the app. */
export class Device {
  storage = {
    disk: {
      entries: new Map(
        [home, `${home}/documents`, `${home}/cache`].map((path) => [path, undefined]),
      ),
      room: Infinity,
    } as Disk,
    keys: { texts: new Map(), isBusy: false, lost: [] } as KeyStore,
    notes: new Map<string, string>(),
  };
  isOnline = true;
  /** The app has been in the background for more than a few seconds. */
  isLongAway = false;
  /** What the app's typefaces wait for, and those that have come. */
  facesCome: Promise<unknown> = Promise.resolve();
  faces: string[] = [];
  /** How layouts run from the next start on. */
  isRTL = false;
  /** The pushes that wait for a tap. */
  drawer: Push[] = [];

  /** It runs the bundle in `dist/ios` or `dist/android`, or in the folder that is given. */
  constructor(
    readonly system: System,
    readonly edition: Partial<BuildConfig> = {},
    readonly folder = `dist/${system}`,
  ) {}

  receive(title: string, fields: object): Push {
    const push = { id: randomUUID(), date: Date.now(), title, fields };
    this.drawer.push(push);
    return push;
  }

  /** A copy is what the next start finds: whatever the ended app still does reaches nobody. */
  cutOff(): void {
    this.storage = structuredClone(this.storage);
  }
}
