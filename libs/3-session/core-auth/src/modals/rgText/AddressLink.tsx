import { Link } from '@varantis/ui/Link';
import { cx } from '@varantis/ui/styling';
import type { TypographyProps } from '@varantis/ui/Typography';
import { getAccessibilityHint } from './getAccessibilityHint';

interface AddressLinkProps extends Pick<
  TypographyProps,
  'size' | 'color' | 'className' | 'style' | 'accessibilityLabel'
> {
  address: string;
  children: string;
}

/** A link inside a sentence. Numbers are dialled, pages open in the browser. */
export const AddressLink = ({
  address,
  size = 'md-bold',
  color = 'fg-primary',
  className,
  ...props
}: AddressLinkProps) => (
  <Link
    inline
    size={size}
    color={color}
    // Browsers break lines at hyphens, which tears a phone number apart.
    className={cx(/^(tel|sms):/.test(address) && 'whitespace-nowrap', className)}
    accessibilityHint={getAccessibilityHint(address)}
    url={address}
    {...props}
  />
);
