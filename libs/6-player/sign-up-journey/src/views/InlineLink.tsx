import { openSupportLink } from '@varantis/core-deeplinking';
import { Link, type LinkProps } from '@varantis/ui/Link';
import type { ReactNode } from 'react';

interface InlineLinkProps extends Pick<LinkProps, 'size' | 'color' | 'accessibilityLabel' | 'testID'> {
  children: ReactNode;
  onPress?: () => void;
  href?: string;
  /** Opens `href` after `onPress`: help inside the app, other pages in the browser over it. */
  external?: boolean;
}

/** A link within a sentence. */
export const InlineLink = ({ onPress, href = '#', external = false, size = 'md-bold', ...rest }: InlineLinkProps) => (
  <Link
    inline
    size={size}
    {...rest}
    onPress={() => {
      onPress?.();
      if (external && href && href !== '#') openSupportLink(href);
    }}
  />
);
