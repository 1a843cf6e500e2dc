import { catalogFiles, entryCatalogs, type CatalogFile } from './files';

/** Every catalog with its names of languages, for checks: screens read the current one. */
export const languageCatalogs: Promise<Partial<CatalogFile>> = Promise.all(
  Object.values(catalogFiles).map((load) => load() as Promise<Partial<CatalogFile>>),
).then((files) => Object.assign({ ...entryCatalogs }, ...files));
