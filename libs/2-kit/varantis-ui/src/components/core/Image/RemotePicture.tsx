import { Image as ExpoImage } from 'expo-image';
import type { RemotePictureProps } from './remotePictureTypes';

export const RemotePicture = ({ image, width, height, color, alt, onLoad, onError }: RemotePictureProps) => (
  <ExpoImage
    source={{ uri: image.src }}
    style={{ width: width === 'auto' ? '100%' : width, height }}
    contentFit="contain"
    tintColor={image.canColor ? color : undefined}
    alt={alt}
    cachePolicy="disk"
    onLoad={onLoad}
    onError={onError}
  />
);
