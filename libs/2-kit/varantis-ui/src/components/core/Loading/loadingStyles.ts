import { tv } from '../../../styling/tv';

/** The ring's size and colour come from its own props; dots read their size from the `dot` classes. */
export const LoadingStyles = tv({
  slots: {
    container: 'flex-col items-center justify-center',
    spinner: '',
    label: 'max-w-[150px] text-center',
    dotsContainer: 'flex-row gap-1',
    dot: 'rounded-full',
  },
  variants: {
    size: {
      xs: { spinner: 'w-3 h-3 vui-animate-spin' },
      sm: { spinner: 'w-5 h-5 vui-animate-spin' },
      md: { spinner: 'w-6 h-6 vui-animate-spin' },
      lg: { spinner: 'w-9 h-9 vui-animate-spin' },
      xl: { spinner: 'w-12 h-12 vui-animate-spin' },
      '2xl': { spinner: 'w-16 h-16 vui-animate-spin' },
    },
    dotSize: {
      xs: { dot: 'w-1 h-1' },
      sm: { dot: 'w-2 h-2' },
      md: { dot: 'w-3 h-3' },
      lg: { dot: 'w-4 h-4' },
    },
    variant: { default: {}, inverse: {}, subtle: {} },
    hasLabel: { true: { spinner: 'mb-3' } },
  },
  defaultVariants: { size: 'md', variant: 'default' },
});
