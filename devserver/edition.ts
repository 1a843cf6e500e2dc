import type { BuildConfig } from '../src/platform/config';

const hex = (text: string) => Buffer.from(text).toString('hex');

/** The values of an edition that lead the app to a stand-in server. */
export const editionFor = (url: string) =>
  ({
    artBase: hex(`${url}/`),
    documentsUrl: `${url}/documents`,
    pushEventsUrl: `${url}/push/events`,
  }) satisfies Partial<BuildConfig>;
