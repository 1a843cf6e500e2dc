import type { Cover } from '../company/pictures';
import type { GroupFile } from './model';

/** Previews get more than one query value. */
export const previewOf = (source: string) => `previews?of=${encodeURIComponent(source)}`;

/** A group's own picture, of a cover's name or an upload's id: the app adds a value to its query. */
export const groupPicture = (source: string | number) => `groupPictures?of=${source}`;

export const picture = (id: number, cover: Cover): GroupFile => ({
  id,
  attachmentName: `${cover}.webp`,
  fileType: 'image/webp',
  size: 24_000,
  isImage: true,
  fileUrl: `images/courses/${cover}.webp`,
  previewUrl: previewOf(cover),
});

export const table = (id: number, attachmentName: string): GroupFile => ({
  id,
  attachmentName,
  fileType: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
  size: 52_078,
  isImage: false,
  fileUrl: 'shared/table.xlsx',
});

export const plan = (id: number, attachmentName: string): GroupFile => ({
  id,
  attachmentName,
  fileType: 'text/plain',
  size: 30,
  isImage: false,
  fileUrl: 'resources/shift-3.txt',
});

export const link = (id: number, address: string): GroupFile => ({
  id,
  attachmentName: address,
  fileType: 'url',
  size: -1,
  isImage: false,
  fileUrl: address,
});
