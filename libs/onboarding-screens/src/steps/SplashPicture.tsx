/*
 * Draws the splash picture with React Native's `Image`, hidden from screen readers.
 */
import { Image } from 'react-native';
import type { SplashPictureProps } from './splashPictureProps';

export const SplashPicture = ({ source, fit, style }: SplashPictureProps) => (
  <Image source={source} resizeMode={fit} aria-hidden style={style} />
);
