import { useState } from 'react';
import { Image } from 'react-native';
import { editionConfig } from '../edition';
import { blankProfilePhotoUri } from '../enumerations';
import { Colors } from '../theme/colors';

interface Props {
  /** The address below the customer's pictures, as the records of people have it. */
  path?: string | null;
  size: number;
}

/** A round photo; the usual figure for people without one, or with one that can't be loaded. */
export function UserPhoto({ path, size }: Props) {
  const [unloadable, setUnloadable] = useState<string>();
  const hasPhoto = path && path !== unloadable;
  return (
    <Image
      source={{ uri: hasPhoto ? editionConfig.imageBaseUrl + path : blankProfilePhotoUri }}
      onError={() => setUnloadable(path ?? undefined)}
      style={{
        backgroundColor: Colors.thirdColor,
        borderRadius: size / 2,
        height: size,
        width: size,
      }}
    />
  );
}
