/*
 * Draws its children as an inline span with the link role. Size and colour are only defaults, and
 * the accepted props are limited to the picked ones.
 */
import { Body } from '@varantis/ui/Body';
import type { TypographyProps } from '@varantis/ui/Typography';

export type TextLinkProps = Pick<
  TypographyProps,
  'children' | 'onPress' | 'size' | 'color' | 'className' | 'style' | 'accessibilityHint' | 'accessibilityLabel'
>;

/** A link inside a running text. */
export const TextLink = ({ size = 'xs', color = 'fg-text-link', ...props }: TextLinkProps) => (
  <Body tag="span" size={size} color={color} accessibilityRole="link" {...props} />
);
