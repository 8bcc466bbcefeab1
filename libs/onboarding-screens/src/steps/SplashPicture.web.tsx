import type { CSSProperties } from 'react';
import type { SplashPictureProps } from './splashPictureProps';

/**
 * The element alone: the web's `Image` changes its state when the file has come, and React would begin
 * the page behind the splash anew.
 */
export const SplashPicture = ({ source, fit, style }: SplashPictureProps) => (
  // In a browser's bundle a picture gives its address as a text.
  <img alt="" src={String(source)} style={{ ...(style as CSSProperties), objectFit: fit }} />
);
