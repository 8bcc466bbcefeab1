import { ContentImage } from './ContentImage';
import { isValidIconString } from './iconStrings';
import type { ImageProps } from './imageProps';
import { NamedImage } from './NamedImage';

/** Draws every icon, flag, logo and picture of the app from its name. */
export const Image = (props: ImageProps) =>
  !props.exact && isValidIconString(props.name) ? <ContentImage {...props} /> : <NamedImage {...props} />;
