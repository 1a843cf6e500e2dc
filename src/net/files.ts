import axios, {
  AxiosError,
  CanceledError,
  type AxiosAdapter,
  type AxiosResponse,
  type InternalAxiosRequestConfig,
} from 'axios';
import { serverText } from '@/core/text/htmlWords';
import type { PickedFile } from '@/platform/pickFile';
import { sendFile, type UploadReply } from '@/platform/upload';
import { answer, type Answer } from './answers';
import { asFailure } from './failure';
import { routeAddQueryParamater } from './query';
import { restApi } from './rest';
import { read } from './schema';
import { StandsStill, whileItMoves } from './whileItMoves';

export interface UploadOptions {
  /** From 0 to 1. */
  onProgress?: (part: number) => void;
  /** Ends the upload, which then rejects. */
  signal?: AbortSignal;
}

const refused: Answer = { isSuccess: false };

/** Asks whether the server would take a file; rejects with its answer when not. */
export async function checkFileCanUpload({
  type,
  name,
  size,
}: Pick<PickedFile, 'type' | 'name' | 'size'>): Promise<Answer> {
  const query = { contType: type, fileName: name, fileLength: size };
  const route = routeAddQueryParamater('/files', query);
  const { data } = await restApi.post<unknown>(route, {});
  const told = read(answer, data) ?? refused;
  if (!told.isSuccess) throw told;
  return told;
}

function replyTo(
  request: InternalAxiosRequestConfig,
  { status, body }: UploadReply,
): AxiosResponse {
  const reply = { status, data: body, config: request, headers: {}, statusText: '' };
  if (status >= 200 && status < 300) return reply;
  const words = `Request failed with status code ${status}`;
  throw new AxiosError(words, AxiosError.ERR_BAD_REQUEST, request, {}, reply);
}

async function sendTo(
  request: InternalAxiosRequestConfig,
  file: PickedFile,
  { onProgress, signal }: UploadOptions,
): Promise<UploadReply> {
  const headers = {
    Accept: 'application/json',
    'Access-Token': String(request.headers.get('Access-Token') ?? ''),
  };
  const send = (ending: AbortSignal, hasMoved: () => void) =>
    sendFile(axios.getUri(request), file, {
      headers,
      signal: ending,
      onProgress: (sent, total) => {
        hasMoved();
        if (total > 0) onProgress?.(Math.min(1, sent / total));
      },
    });
  try {
    return await whileItMoves(send, signal);
  } catch (reason) {
    if (signal?.aborted) throw new CanceledError(undefined, request);
    const [words, code] =
      reason instanceof StandsStill
        ? [reason.message, AxiosError.ECONNABORTED]
        : [String(reason), AxiosError.ERR_NETWORK];
    throw new AxiosError(words, code, request, {});
  }
}

/** Through the usual client, which renews a token that has run out and sends again. */
async function send(file: PickedFile, options: UploadOptions): Promise<unknown> {
  const adapter: AxiosAdapter = async (request) =>
    replyTo(request, await sendTo(request, file, options));
  const { data } = await restApi.post('files', undefined, { adapter, signal: options.signal });
  return data;
}

/** Some servers' answer for a picture is no whole JSON; its id is still to be read. */
function readAnswer(data: unknown): Answer {
  if (typeof data !== 'string') return read(answer, data) ?? refused;
  const id = /message\W+(\w+)/.exec(data)?.[1];
  return id && /isSuccess\W+true/.test(data) ? { isSuccess: true, message: id } : refused;
}

/** Sends a file that was announced; rejects with the server's answer when it refuses. */
export async function fileUpload(file: PickedFile, options: UploadOptions = {}): Promise<string> {
  const told = readAnswer(await send(file, options));
  if (!told.isSuccess) throw told;
  // Without its id nobody could find the file again.
  if (!told.message) throw refused;
  return told.message;
}

/** Announces a file and sends it; answers the id that it has on the server. */
export async function uploadFile(file: PickedFile, options?: UploadOptions): Promise<string> {
  await checkFileCanUpload(file);
  return fileUpload(file, options);
}

/** The server's own words for not taking a file; none when it gave no reason. */
export function refusalOf(reason: unknown): string | undefined {
  const told = read(answer, asFailure(reason).response?.data ?? reason);
  return told?.isSuccess === false ? serverText(told.message) : undefined;
}
