import type { ImageSourcePropType, ImageStyle } from 'react-native';

export interface SplashPictureProps {
  source: ImageSourcePropType;
  fit: 'cover' | 'contain';
  style: ImageStyle;
  /** Read aloud. Without one the picture is an ornament. */
  label?: string;
}
