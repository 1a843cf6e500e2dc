import type { FileSource, PickedFile } from './pickFile';

const asPicked = (file: File): PickedFile => ({
  name: file.name,
  type: file.type || 'application/octet-stream',
  size: file.size,
  uri: URL.createObjectURL(file),
  content: file,
});

/** The browser's file dialog is the permission; it can't limit how many are chosen. */
export function pickFiles(source: FileSource, atMost = 1): Promise<PickedFile[]> {
  const input = document.createElement('input');
  input.type = 'file';
  input.hidden = true;
  input.multiple = source === 'photos' && atMost > 1;
  if (source !== 'documents') input.accept = 'image/*';
  // Phones open their camera.
  if (source === 'camera') input.capture = 'environment';
  document.body.append(input);
  return new Promise<PickedFile[]>((resolve) => {
    input.addEventListener('change', () => resolve([...(input.files ?? [])].map(asPicked)));
    input.addEventListener('cancel', () => resolve([]));
    input.click();
  }).finally(() => input.remove());
}
