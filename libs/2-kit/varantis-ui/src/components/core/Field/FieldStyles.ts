/*
 * Class slots for a field's frame; the size variants add no classes.
 */
import { tv } from '../../../styling/tv';

export const FieldStyles = tv({
  slots: {
    container: 'min-h-0 min-w-0 flex-col gap-1',
    descriptionWithInsetLabel: 'mb-2',
  },
  variants: { size: { md: {}, lg: {}, xl: {} } },
  defaultVariants: { size: 'lg' },
});
