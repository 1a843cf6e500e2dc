import axios from 'axios';
import { buildConfig } from './config';

/** A document of the cloud store; instants are ISO texts. */
export interface CloudDocument {
  id: string;
  [field: string]: unknown;
}

const timeout = 30_000;
const addressOf = (collection: string) =>
  `${buildConfig.documentsUrl.replace(/\/$/, '')}/${encodeURIComponent(collection)}`;

/** An edition without a document store keeps nothing. */
export async function addDocument(collection: string, record: object): Promise<void> {
  if (buildConfig.documentsUrl) await axios.post(addressOf(collection), record, { timeout });
}

export async function readCollection(collection: string): Promise<CloudDocument[]> {
  if (!buildConfig.documentsUrl) return [];
  const { data } = await axios.get<unknown>(addressOf(collection), { timeout });
  if (!Array.isArray(data)) throw new Error(`${collection} is no list of documents`);
  return data;
}
