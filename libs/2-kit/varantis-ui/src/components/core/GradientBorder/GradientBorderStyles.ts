/*
 * Class names for the border's slots: a fluid wrapper takes the full width, any other shrinks to
 * its content at the start edge.
 */
import { tv } from '../../../styling/tv';

export const GradientBorderStyles = tv({
  slots: {
    wrapper: 'relative overflow-visible',
    content: '',
    glow: 'absolute pointer-events-none',
  },
  variants: {
    fluid: { true: { wrapper: 'w-full', content: 'grow' }, false: { wrapper: 'inline-flex self-start' } },
    isWeb: { true: {}, false: {} },
  },
  compoundVariants: [{ fluid: true, isWeb: false, class: { wrapper: 'flex' } }],
  defaultVariants: { fluid: false, isWeb: false },
});
