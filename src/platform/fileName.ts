/** A name from outside as one that can stand in a path: it names nothing but a file there. */
export const safeFileName = (name: string): string =>
  name.replace(/[\u0000-\u001f"/\\:]|^\.+$/g, '_');

/** No system takes longer names; a letter can need four bytes. */
const longest = 60;

/** By what a phone knows how to show a file. */
const endings: Record<string, string> = {
  'application/msword': '.doc',
  'application/pdf': '.pdf',
  'application/vnd.ms-excel': '.xls',
  'application/vnd.ms-powerpoint': '.ppt',
  'application/vnd.openxmlformats-officedocument.presentationml.presentation': '.pptx',
  'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet': '.xlsx',
  'application/vnd.openxmlformats-officedocument.wordprocessingml.document': '.docx',
  'application/zip': '.zip',
  'audio/mpeg': '.mp3',
  'image/jpeg': '.jpg',
  'image/png': '.png',
  'text/plain': '.txt',
  'video/mp4': '.mp4',
};

/**
 * What a file from outside is stored as: two files can have the same name, but not the same id. One
 * without an ending, such as an iPhone's photo, gets that of its MIME type.
 */
export function storedName(name: string, id: number | string, type = ''): string {
  const base = name.split(/[/\\]/).pop() ?? '';
  const [, stem = '', ending = endings[type] ?? ''] =
    /^(.*?)(\.(?=\d*[a-z])\w{1,10})?$/is.exec(base) ?? [];
  return safeFileName(`${[...stem].slice(0, longest).join('')}-${id}${ending}`);
}
