/*
 * Renders an underlined link that can run a callback, open an address, or do both.
 */
import { openUrl } from '@varantis/platform';
import { Link } from '@varantis/ui/Link';
import type { ReactNode } from 'react';

export interface InlineLinkProps {
  children: ReactNode;
  onPress?: () => void;
  /** Opened after `onPress`, in the browser or the dialler. */
  href?: string;
  size?: 'xs' | 'sm' | 'md' | 'lg';
  testID?: string;
}

/** A link inside a sentence. */
export function InlineLink({ children, onPress, href, size = 'sm', testID }: InlineLinkProps) {
  const press = () => {
    // Runs first and is not awaited: the address opens without waiting for asynchronous work, but
    // not when the callback throws.
    onPress?.();
    if (href) void openUrl(href);
  };
  return (
    <Link
      inline
      size={size}
      color="fg-primary"
      className="underline"
      testID={testID}
      url={onPress ? undefined : href}
      onPress={press}
    >
      {children}
    </Link>
  );
}
