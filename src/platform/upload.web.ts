import type { PickedFile } from './pickFile';
import type { UploadReply, UploadRequest } from './upload';

/** Sends a file as the only part of a form, read from the disk as it goes. */
export function sendFile(
  address: string,
  { name, content }: PickedFile,
  { headers, signal, onProgress }: UploadRequest,
): Promise<UploadReply> {
  const form = new FormData();
  form.append(name, content!, name);
  const request = new XMLHttpRequest();
  request.open('POST', address);
  for (const [header, value] of Object.entries(headers)) request.setRequestHeader(header, value);
  const stop = () => request.abort();
  signal.addEventListener('abort', stop);
  return new Promise<UploadReply>((resolve, reject) => {
    request.upload.onprogress = ({ loaded, total }) => onProgress(loaded, total);
    request.onload = () => resolve({ status: request.status, body: request.responseText });
    request.onerror = () => reject(new Error('Network Error'));
    request.onabort = () => reject(new Error('aborted'));
    request.send(form);
  }).finally(() => signal.removeEventListener('abort', stop));
}
