/** The browser's files lie in the page's private file system; their address is the path in it. */
export async function deleteFile(uri: string): Promise<void> {
  const path = uri.split('/').filter(Boolean);
  const name = path.pop();
  if (!name) throw new Error('No file is named');
  let folder = await navigator.storage.getDirectory();
  for (const part of path) folder = await folder.getDirectoryHandle(part);
  await folder.removeEntry(name);
}

/** The browser keeps pictures by itself: they are drawn from where they came from. */
export const keepPicture = async (address: string, _name: string): Promise<string> => address;
