/*
 * Layout classes, default colours and circle sizes for the stepped form of the progress bar.
 */
import { tv } from '../../../styling/tv';
import type { StepStyle } from './stepRules';

export const SteppedStyles = tv({
  slots: {
    wrapper: 'pb-lg',
    row: 'relative flex flex-row items-start justify-between',
    barWrapper: 'absolute',
    stepCol: 'relative items-center',
    circle: 'rounded-full flex items-center justify-center mx-auto',
  },
});

/**
 * A complete StepStyle, so a partial one can be laid over it. The completed look has no border
 * because its circle is filled.
 */
export const DEFAULT_STEPPED_STYLE: StepStyle = {
  completed: { bg: 'bg-fg-primary', text: 'fg-inverse' },
  active: { bg: 'bg-bg-default', border: 'border-2 border-fg-primary', text: 'fg-primary' },
  upcoming: { bg: 'bg-bg-default', border: 'border-2 border-fg-subtle', text: 'fg-moderate' },
  typography: '',
  labelActive: 'fg-default',
  labelInactive: 'fg-moderate',
  labelMarginTop: 4,
  size: 'md',
};

const circleSizes: Record<string, number> = { sm: 20, md: 28, lg: 36 };

/**
 * A number is taken as the size itself; a name missing from the table falls back to 28, the same
 * as md.
 */
export function resolveSize(size: StepStyle['size']): number {
  return typeof size === 'number' ? size : (circleSizes[size] ?? 28);
}
