/*
 * Maps a MIME type to the short name and picture that stand for a file. `getFileType` searches an
 * ordered list of text pieces and returns one of the shared `fileTypes` objects, so callers can
 * compare results by identity. The pictures are bundled assets, resolved when the module loads.
 */
import type { ImageSourcePropType } from 'react-native';
import { addressOfPicture } from '@/platform/pictures';

export interface FileKind {
  name: string;
  image: ImageSourcePropType;
}

const kind = (name: string, image: ImageSourcePropType): FileKind => ({ name, image });

/**
 * These three pictures are held in constants because two kinds use each: audio borrows the video
 * picture, rar and zip share one, and so do `file` and `other`.
 */
const videoPicture = require('@assets/images/fileTypes/video.png');
const zipPicture = require('@assets/images/fileTypes/zip.png');
const filePicture = require('@assets/images/fileTypes/file.png');

/**
 * A key can differ from the `name` it carries: `audio` has "mpthree", `url` has "link" and `other`
 * has "file".
 */
export const fileTypes = {
  pdf: kind('pdf', require('@assets/images/fileTypes/pdf.png')),
  powerpoint: kind('powerpoint', require('@assets/images/fileTypes/powerpoint.png')),
  audio: kind('mpthree', videoPicture),
  png: kind('png', require('@assets/images/fileTypes/image.png')),
  rar: kind('rar', zipPicture),
  zip: kind('zip', zipPicture),
  file: kind('file', filePicture),
  word: kind('word', require('@assets/images/fileTypes/word.png')),
  url: kind('link', require('@assets/images/fileTypes/link.png')),
  excel: kind('excel', require('@assets/images/fileTypes/excel.png')),
  other: kind('file', filePicture),
};

/** The first piece that a MIME type contains tells its kind. */
const pieces: readonly [string, FileKind][] = [
  ['pdf', fileTypes.pdf],
  ['audio/mpeg', fileTypes.audio],
  ['powerpoint', fileTypes.powerpoint],
  ['presentationml', fileTypes.powerpoint],
  ['image', fileTypes.png],
  ['xml/png', fileTypes.file],
  ['rar', fileTypes.rar],
  ['zip', fileTypes.zip],
  ['excel', fileTypes.excel],
  ['sheet', fileTypes.excel],
  ['word', fileTypes.word],
];

/** Takes a MIME type, or "url" for a link. */
export function getFileType(fileType?: string | null): FileKind {
  // Without a type each test gives undefined, so nothing is hit.
  const hit = pieces.find(([piece]) => fileType?.includes(piece));
  if (hit) return hit[1];
  return fileType === 'url' ? fileTypes.url : fileTypes.other;
}

/** Shown for people without a photo. */
export const blankProfilePhotoUri = addressOfPicture(require('@assets/images/blankProfile.png'));
