/*
 * Fixes the look of a step's title and of the text under it: the size comes after the spread, so
 * callers can change `role` and `aria-level` but not that.
 */
import { cx } from '@varantis/ui/styling';
import { Body, Heading, type TypographyProps } from '@varantis/ui/Typography';

export const InstructionalHeading = ({ className = '', ...rest }: TypographyProps) => (
  <Heading role="heading" aria-level={1} {...rest} size="2xl-bold" className={cx(className, 'mb-xs')} />
);

export const InstructionalSubheading = (props: TypographyProps) => <Body {...props} size="md" color="fg-moderate" />;
