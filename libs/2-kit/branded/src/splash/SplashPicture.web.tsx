import type { CSSProperties } from 'react';
import type { SplashPictureProps } from './splashPictureProps';

/** In a browser's bundle a picture gives its address as a text. */
const addressOf = (source: SplashPictureProps['source']) =>
  typeof source === 'object' && 'uri' in source ? source.uri : String(source);

/**
 * The element alone: the web's `Image` changes its state when the file has come, and React would begin
 * the page behind the splash anew.
 */
export const SplashPicture = ({ source, fit, style, label = '' }: SplashPictureProps) => (
  <img alt={label} src={addressOf(source)} style={{ ...(style as CSSProperties), objectFit: fit }} />
);
