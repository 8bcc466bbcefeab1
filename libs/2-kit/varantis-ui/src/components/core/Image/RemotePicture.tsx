/*
 * Loads the file of a picture with expo-image and caches it on disk. The tint is held back unless
 * canColor is set, as it would paint over a picture's own colours.
 */
import { Image as ExpoImage } from 'expo-image';
import { imageNativeStyles } from '../../../utilities/imageNativeStyles';
import type { RemotePictureProps } from './remotePictureTypes';

export const RemotePicture = ({ image, color, alt, onLoad, onError }: RemotePictureProps) => (
  <ExpoImage
    source={{ uri: image.src }}
    style={imageNativeStyles.externalBitmap}
    contentFit="contain"
    tintColor={image.canColor ? color : undefined}
    alt={alt}
    cachePolicy="disk"
    onLoad={onLoad}
    onError={onError}
  />
);
