import { File, Paths } from 'expo-file-system';

export async function deleteFile(uri: string): Promise<void> {
  new File(uri).delete();
}

/** Keeps a picture on the device and answers the address it is drawn from. */
export async function keepPicture(address: string, name: string): Promise<string> {
  const file = await File.downloadFileAsync(address, new File(Paths.document, name));
  return file.uri;
}
