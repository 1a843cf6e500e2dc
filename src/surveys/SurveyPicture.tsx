import { useState } from 'react';
import { Image, type ImageStyle, type StyleProp } from 'react-native';
import { editionConfig } from '@/core/edition';

interface Props {
  /** Of its activity. */
  path?: string;
  style: StyleProp<ImageStyle>;
}

/** A survey without a picture, or with one that can't be had, gets the app's own. */
export function SurveyPicture({ path, style }: Props) {
  const [missing, setMissing] = useState<string>();
  const hasPicture = path && path !== missing;
  return (
    <Image
      source={
        hasPicture
          ? { uri: editionConfig.imageBaseUrl + path }
          : require('@assets/images/surveyPicture.png')
      }
      onError={() => setMissing(path ?? undefined)}
      style={style}
    />
  );
}
