/*
 * Finds where a PDF lies in the end and reads the viewing settings stored beside it. An address is
 * followed through its redirects until it names a .pdf, the content folder is cut out of that
 * address, and the config.xml of that folder is fetched and parsed. The steps can't change places,
 * because the folder is derived from the resolved address and not from the one passed in.
 */
import axios from 'axios';
import { decodeXML } from 'entities';
import { XMLParser } from 'fast-xml-parser';
import { editionConfig } from '@/core/edition';
import type { PdfSettings } from '@/core/store/activity';
import { getRestBaseUrl, restApi } from './rest';
import { getSoapBaseUrl } from './soapClient';

/** What stands between "://" and the next slash. */
const hostOf = (address: string): string => /:\/\/([^/]*)/.exec(address)?.[1] ?? '';

const timeout = editionConfig.timeoutSecond * 1000;

/** Where an address leads in the end. Only the first byte is read: documents can be large. */
async function follow(address: string, moves = 5): Promise<string> {
  try {
    const reply = await axios.get(address, {
      headers: { Range: 'bytes=0-0' },
      responseType: 'arraybuffer',
      timeout,
    });
    const { responseURL } = reply.request as { responseURL?: string };
    return responseURL || address;
  } catch (reason) {
    // A 302 that axios reports as a failure is followed by hand, for at most five moves. A
    // location that names a .pdf is the answer and isn't requested; another one is taken as a path
    // on the REST server's host. Other failures are thrown on.
    const reply = axios.isAxiosError(reason) ? reason.response : undefined;
    const location: unknown = reply?.headers.location;
    if (reply?.status !== 302 || typeof location !== 'string' || !moves) throw reason;
    if (location.includes('.pdf')) return location;
    return follow(`https://${hostOf(getRestBaseUrl())}${location}`, moves - 1);
  }
}

async function resolvePdf(address: string): Promise<string> {
  let resolved = '';
  // Each try starts from the original address again. After the fifth the last result is returned
  // even if it names no .pdf, while a failure in `follow` ends the loop at once.
  for (let tries = 0; tries < 5 && !resolved.includes('.pdf'); tries++)
    resolved = await follow(address);
  return resolved;
}

/** The content folder that a document lies in. */
export function folderOf(pdfSource: string, courseId: number): string {
  // '/c/812/sourceFiles/a.pdf' gives '/c/812', without the slash. Lacking that folder, course 812
  // turns '/c/812_x/a.pdf' into '/c/812_x', up to the first slash after the id.
  const sources = pdfSource.indexOf('sourceFiles');
  if (sources > 0) return pdfSource.slice(0, sources - 1);
  const id = pdfSource.indexOf(String(courseId));
  const end = pdfSource.indexOf('/', id);
  if (id < 0 || end < 0) throw new Error('The document lies in no folder of its course.');
  return pdfSource.slice(0, end);
}

/** Nobody but the customer's own servers gets the access token. */
async function readFile(address: string): Promise<unknown> {
  const own = [getRestBaseUrl(), getSoapBaseUrl(), editionConfig.imageBaseUrl].map(hostOf);
  const client = own.includes(hostOf(address)) ? restApi : axios;
  const { data } = await client.get<unknown>(address, { timeout });
  return data;
}

const names = ['timeOutTrasholdArr', 'pageTimeoutTrashold', 'navigationEnable'];

/**
 * Values stay text, and their entities are left for decodeXML in `readSettings`, so that they are
 * decoded once.
 */
const parser = new XMLParser({
  ignoreAttributes: false,
  attributeNamePrefix: '',
  parseAttributeValue: false,
  processEntities: false,
  // A single item would otherwise be parsed to an object, which has no flatMap.
  isArray: (name) => name === 'item',
});

interface ConfigFile {
  /**
   * An empty config element is parsed to '', which means no settings; a missing one is an error.
   */
  config?: { item?: { name?: string; value?: string }[] } | '';
}

export function readSettings(file: unknown): PdfSettings['list'] {
  const { config } = parser.parse(String(file)) as ConfigFile;
  if (config === undefined) throw new Error('This is no file of settings.');
  const items = config ? (config.item ?? []) : [];
  return items.flatMap(({ name = '', value = '' }) =>
    names.includes(name) ? { name, value: decodeXML(value) } : [],
  );
}

/** How a document wants to be read, and where it lies in the end. */
export async function getPdfSettingsDetail(courseId: number, pdfAddress: string) {
  const pdfSource = await resolvePdf(pdfAddress);
  const file = await readFile(`${folderOf(pdfSource, courseId)}/config.xml`);
  return { array: readSettings(file), pdfSource };
}
