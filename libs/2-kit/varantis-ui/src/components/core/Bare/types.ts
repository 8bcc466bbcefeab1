/*
 * Narrows the props of the bare view and text to those that both the native and the browser
 * version can honour.
 */
import type { ReactNode } from 'react';
import type { TextStyle, ViewProps, ViewStyle } from 'react-native';

interface BareProps {
  className?: string;
  testID?: string;
  children?: ReactNode;
}

export interface BareViewProps extends BareProps, Pick<ViewProps, 'aria-hidden' | 'aria-label' | 'tabIndex'> {
  role?: 'group';
  /** Only what a browser reads the same way. */
  style?: Pick<ViewStyle, 'gap' | 'maxWidth' | 'marginLeft' | 'marginRight' | 'paddingLeft' | 'paddingRight'>;
}

export interface BareTextProps extends BareProps {
  /**
   * One line or no limit: the browser version has a single class for this.
   */
  numberOfLines?: 1;
  style?: Pick<TextStyle, 'fontSize'>;
}
