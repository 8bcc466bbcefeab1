import type { ResolvedImage } from './resolveImage';

export interface RemotePictureProps {
  image: ResolvedImage;
  width?: number | 'auto';
  height?: number;
  /** The raw colour of a picture that takes one, and the class of the same colour. */
  color?: string;
  colorClass?: string;
  alt?: string;
  lazy?: boolean;
  elementTiming?: string;
  onLoad?: () => void;
  onError: () => void;
}
