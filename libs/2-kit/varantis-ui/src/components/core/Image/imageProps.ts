import type { ViewProps } from 'react-native';
import type { SizeToken } from './sizes';

export interface ImageProps extends Omit<ViewProps, 'children' | 'role'> {
  /** An icon name, its short form ("ui_warning") or an icon string of content. */
  name?: string;
  /** The name is an exact asset name and is not to be read as anything else. */
  exact?: boolean;
  /** An address, for a picture that is no icon. */
  src?: string;
  size?: SizeToken | number | (string & {});
  /** A colour token, with or without "text-", or a raw colour. */
  color?: string;
  /** The mode the picture is drawn for, where it sits on a surface of its own. */
  mode?: 'light' | 'dark';
  /** Carries no meaning of its own: hidden from screen readers. */
  decorative?: boolean;
  alt?: string;
  altText?: string;
  role?: string;
  /** For an icon that is drawn by a component: which bases of the diamond are lit. */
  options?: unknown;
  className?: string;
  id?: string;
  lazy?: boolean;
  elementTiming?: string;
  /** Shows a neutral picture in place of one that doesn't load. */
  showFallbackOnError?: boolean;
  onLoad?: () => void;
  onError?: () => void;
}
