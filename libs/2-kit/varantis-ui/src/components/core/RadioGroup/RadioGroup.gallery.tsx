/*
 * Shows the radio group with three periods: with no choice, with one made, and with one row that
 * can't be chosen.
 */
import { owned } from '../../../gallery/owned';
import type { GalleryEntry } from '../../../gallery/types';
import { RadioGroup, type RadioGroupProps } from './RadioGroup';

const options = [
  { value: 'day', label: 'Daily' },
  { value: 'week', label: 'Weekly' },
  { value: 'month', label: 'Monthly' },
];

/**
 * The options of "one disabled" are copies, so the shared list stays as the other states need it.
 */
export const gallery: GalleryEntry = {
  name: 'RadioGroup',
  component: owned<RadioGroupProps<string>>(RadioGroup),
  width: 340,
  props: { options, accessibilityLabel: 'Limit period' },
  states: {
    chosen: { value: 'week' },
    'one disabled': { options: options.map((option) => ({ ...option, disabled: option.value === 'week' })) },
  },
};
