import { useState } from 'react';
import type { GalleryEntry } from '../../../gallery/types';
import { RadioGroup, type RadioGroupProps } from './RadioGroup';

function Sample(props: RadioGroupProps<string>) {
  const [value, setValue] = useState(props.value);
  return <RadioGroup {...props} value={value} onChange={setValue} />;
}

const options = [
  { value: 'day', label: 'Daily' },
  { value: 'week', label: 'Weekly' },
  { value: 'month', label: 'Monthly' },
];

export const gallery: GalleryEntry = {
  name: 'RadioGroup',
  component: Sample,
  width: 340,
  props: { options, accessibilityLabel: 'Limit period' },
  states: {
    chosen: { value: 'week' },
    'one disabled': { options: options.map((option) => ({ ...option, disabled: option.value === 'week' })) },
  },
};
