/*
 * Draws a splash picture with React Native's Image; a label makes it an accessible image,
 * otherwise screen readers skip it.
 */
import { Image } from 'react-native';
import type { SplashPictureProps } from './splashPictureProps';

export const SplashPicture = ({ source, fit, style, label }: SplashPictureProps) => (
  <Image
    source={source}
    resizeMode={fit}
    style={style}
    {...(label
      ? { accessible: true, accessibilityRole: 'image', accessibilityLabel: label }
      : { 'aria-hidden': true, importantForAccessibility: 'no-hide-descendants' })}
  />
);
