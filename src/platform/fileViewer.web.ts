import { storedFile } from './downloads.web';
import type { FileViewer } from './fileViewer';

/** What a browser shows without running anything. All else would have the app's own rights. */
const shownTypes: Record<string, string> = {
  gif: 'image/gif',
  jpeg: 'image/jpeg',
  jpg: 'image/jpeg',
  m4a: 'audio/mp4',
  mp3: 'audio/mpeg',
  mp4: 'video/mp4',
  pdf: 'application/pdf',
  png: 'image/png',
  txt: 'text/plain',
  wav: 'audio/wav',
  webm: 'video/webm',
  webp: 'image/webp',
};

function save(file: File): void {
  const link = document.createElement('a');
  // Without a type that a browser could run.
  link.href = URL.createObjectURL(file.slice(0, file.size, 'application/octet-stream'));
  link.download = file.name;
  link.click();
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
}

/** To be asked for by the tap itself, before any waiting: a browser opens nothing later. */
export function prepareViewer(name: string, waiting: string): FileViewer {
  const type = shownTypes[/\.(\w+)$/.exec(name)?.[1]?.toLowerCase() ?? ''];
  const page = type ? window.open('', '_blank') : null;
  if (page) {
    page.opener = null;
    page.document.title = name;
    page.document.body.append(waiting);
  }
  return {
    async open(path) {
      const file = await storedFile(path);
      if (!type || !page) save(file);
      // It stays for as long as the page reads it.
      else if (!page.closed)
        page.location.replace(URL.createObjectURL(file.slice(0, file.size, type)));
      return true;
    },
    close: () => page?.close(),
  };
}

/** What a browser can't show has been saved already. */
export const moveToPublicFolder = async (_path: string): Promise<boolean> => false;
