/*
 * Narrows the shared link to its inline form; callers can change the size but, by the type, not
 * `inline`.
 */
import { Link } from '@varantis/ui/Link';
import type { TypographyProps } from '@varantis/ui/Typography';

type TextLinkProps = Pick<
  TypographyProps,
  'children' | 'onPress' | 'size' | 'color' | 'className' | 'style' | 'accessibilityHint' | 'accessibilityLabel'
>;

/** A link inside a running text. */
export const TextLink = ({ size = 'xs', ...props }: TextLinkProps) => <Link inline size={size} {...props} />;
