import { english, englishNewer, englishOthers } from './english';
import { catalogFiles, type CatalogFile } from './files';
import { turkish, turkishNewer, turkishOthers } from './turkish';

const entry = { turkish, turkishNewer, turkishOthers, english, englishNewer, englishOthers };

/** Every catalog with its names of languages, for checks: screens read the current one. */
export const languageCatalogs: Promise<Partial<CatalogFile>> = Promise.all(
  Object.values(catalogFiles).map((load) => load() as Promise<Partial<CatalogFile>>),
).then((files) => Object.assign({ ...entry }, ...files));
