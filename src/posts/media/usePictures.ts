import { useAppSelector } from '@/core/store';
import { handlePostImageUrls, type PostPicture } from '@/core/text';

/** The pictures' addresses hold the session's token: a renewed session draws them anew. */
export function usePictures(pictures: readonly PostPicture[]) {
  const token = useAppSelector(({ loginInfo }) => loginInfo.data?.userToken);
  return handlePostImageUrls(pictures, token);
}
