/*
 * Fills in a label's defaults and settles which control it belongs to.
 */
import { LabelStyles } from './LabelStyles';
import type { LabelProps } from './types';

export const useLabel = (props: LabelProps) => {
  // The defaults follow the spread, so an explicit undefined gets them too.
  const merged = { ...props, size: props.size ?? 'lg', className: props.className ?? '' };
  return {
    _props: {
      ...merged,
      _htmlFor: props.htmlFor ?? props.inputId,
      _labelClass: LabelStyles({ size: merged.size }).base(),
    },
  };
};
