/*
 * Maps a field's size to its bold heading class, with lg as the default.
 */
import { tv } from '../../../styling/tv';

export const LabelStyles = tv({
  slots: { base: 'text-fg-default' },
  variants: {
    size: {
      md: { base: 'heading-md-bold' },
      lg: { base: 'heading-lg-bold' },
      xl: { base: 'heading-xl-bold' },
    },
  },
  defaultVariants: { size: 'lg' },
});
