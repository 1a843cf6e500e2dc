/** A name from outside as one that can stand in a path: it names nothing but a file there. */
export const safeFileName = (name: string): string =>
  name.replace(/[\u0000-\u001f"/\\:]|^\.+$/g, '_');

/** No system takes longer names; a letter can need four bytes. */
const longest = 60;

/** What a file from outside is stored as: two files can have the same name, but not the same id. */
export function storedName(name: string, id: number | string): string {
  const base = name.split(/[/\\]/).pop() ?? '';
  const [, stem = '', ending = ''] = /^(.*?)(\.[^.]{1,10})?$/s.exec(base) ?? [];
  return safeFileName(`${[...stem].slice(0, longest).join('')}-${id}${ending}`);
}
