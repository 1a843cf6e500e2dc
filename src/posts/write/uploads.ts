/*
 * Lets the user pick photos, take one or choose a document, uploads the choice and passes the
 * resulting id to the callbacks from the attachment picker. Each upload runs inside `perform`. The
 * photo row collects its outcome instead of throwing, since some pictures may succeed while others
 * fail, and shows its messages afterwards; the camera and document paths give `perform` a handler
 * for the reason.
 */
import { chooseFiles } from '@/core/ui/form/chooseFiles';
import { language, replaceWith } from '@/core/language';
import { hide, modals, show, type DataOf } from '@/core/modal';
import { perform } from '@/core/session/ask';
import { store } from '@/core/store';
import { asFailure, failureText } from '@/net/failure';
import { refusalOf, uploadFile } from '@/net/files';
import type { PickedFile } from '@/platform/pickFile';

export const mostPictures = 10;

const warn = (text: string, countdownTimer?: number) =>
  store.dispatch(show(modals.info, { header: language.warning, text, countdownTimer }));
const tellError = (text: string) => store.dispatch(show(modals.error, { text }));

/**
 * Being offline keeps its own message; other failures get the general picture error.
 */
const pictureFailure = (reason: unknown): string =>
  asFailure(reason).noInternet ? failureText(reason) : language.imageUploadError;

type TakePicture = DataOf<'attachmentPicker'>['func1'];

async function uploadPicture(picture: PickedFile, take: TakePicture): Promise<void> {
  // Thrown before anything is sent, so an empty picture is handled like a failed upload.
  if (!picture.size) throw new Error('An empty picture.');
  // `take` runs only once the id has arrived, so a failed upload attaches nothing.
  take({ fileUrl: picture.uri, id: await uploadFile(picture) });
}

/**
 * One after the other, in their order. What the server refuses with its own words ends the row; what
 * else fails is told when the others are there.
 */
async function uploadPictures(
  pictures: readonly PickedFile[],
  take: TakePicture,
): Promise<{ refusal?: string; failure?: string }> {
  // Holds the last failure only: if the second and fourth pictures fail, the fourth is reported.
  let failure: string | undefined;
  for (const picture of pictures) {
    try {
      await uploadPicture(picture, take);
    } catch (reason) {
      const refusal = refusalOf(reason);
      // Leaves the remaining pictures unsent and takes precedence over an earlier failure;
      // pictures already taken stay attached.
      if (refusal) return { refusal };
      failure = pictureFailure(reason);
    }
  }
  return { failure };
}

export async function selectImage({
  numberOfAddedImages,
  func1,
}: DataOf<'attachmentPicker'>): Promise<void> {
  // With 7 pictures attached, 3 can be added. The chooser is told so, but its result is still cut
  // to that number below.
  const addable = mostPictures - numberOfAddedImages;
  store.dispatch(hide());
  const picked = await chooseFiles('photos', addable);
  if (!picked.length) return;
  // `perform` answers only whether it was done, so the details come out through this variable.
  let outcome: Awaited<ReturnType<typeof uploadPictures>> = {};
  const isDone = await perform(async () => {
    outcome = await uploadPictures(picked.slice(0, addable), func1);
  });
  if (!isDone) return;
  const { refusal, failure } = outcome;
  // False when nothing was cut off. Picking 5 with 3 places left uploads the first 3 and names 3
  // in the message.
  const limit =
    picked.length > addable && replaceWith(language.maxUploadingImageLimitMessage, addable);
  // The first message would else be gone before it is read.
  const tellLimit = () => void (limit && warn(limit, 15));
  // At most one of refusal and failure is shown, and the limit message is handed along as its
  // `func`.
  if (refusal)
    store.dispatch(show(modals.info, { header: language.warning, text: refusal, func: tellLimit }));
  else if (failure) store.dispatch(show(modals.error, { text: failure, func: tellLimit }));
  else tellLimit();
}

export async function selectImageFromCamera({ func1 }: DataOf<'attachmentPicker'>): Promise<void> {
  const [photo] = await chooseFiles('camera');
  if (!photo) return;
  await perform(
    () => uploadPicture(photo, func1),
    (reason) => {
      const refusal = refusalOf(reason);
      if (refusal) warn(refusal);
      else tellError(pictureFailure(reason));
    },
  );
}

export async function selectFile({
  numberOfAddedImages,
  func2,
}: DataOf<'attachmentPicker'>): Promise<void> {
  const [file] = await chooseFiles('documents');
  if (!file) return;
  const { name: attachmentName, type: fileType, size, uri: fileUrl } = file;
  // A document that is an image takes up a picture place too, so the limit is checked before
  // uploading.
  if (fileType.includes('image/') && numberOfAddedImages >= mostPictures)
    return void warn(language.maxSelectedImageWarning);
  await perform(
    async () => {
      const id = Number(await uploadFile(file));
      func2({ id, attachmentName, fileType, size, fileUrl });
    },
    (reason) => void tellError(refusalOf(reason) ?? failureText(reason)),
  );
}
