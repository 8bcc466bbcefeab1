/*
 * Class slots for a field group. The size changes only the text classes, with the description one
 * step below the label: at lg, body-lg-bold over body-md.
 */
import { tv } from '../../../styling/tv';

export const FieldGroupStyles = tv({
  slots: {
    container: 'flex-col',
    labelContainer: 'mb-3',
    labelText: 'text-fg-default',
    descriptionText: 'text-fg-moderate',
    contentContainer: 'flex-col gap-4',
    errorContainer: 'mt-3',
  },
  variants: {
    size: {
      md: { labelText: 'body-md-bold', descriptionText: 'body-sm' },
      lg: { labelText: 'body-lg-bold', descriptionText: 'body-md' },
      xl: { labelText: 'body-xl-bold', descriptionText: 'body-lg' },
    },
  },
  defaultVariants: { size: 'lg' },
});
