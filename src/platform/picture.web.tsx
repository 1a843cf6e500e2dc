import type { CSSProperties } from 'react';
import type { PictureProps } from './picture';

const style: CSSProperties = {
  height: '100%',
  inset: 0,
  pointerEvents: 'none',
  position: 'absolute',
  width: '100%',
};

/** Loaded only when it comes near what is seen. */
export const Picture = ({ uri, fit = 'cover', onLoad, onError }: PictureProps) => (
  <img
    alt=""
    decoding="async"
    draggable={false}
    loading="lazy"
    onLoad={({ currentTarget: { naturalWidth: width, naturalHeight: height } }) =>
      onLoad?.({ width, height })
    }
    onError={onError}
    src={uri}
    style={{ ...style, objectFit: fit }}
  />
);
