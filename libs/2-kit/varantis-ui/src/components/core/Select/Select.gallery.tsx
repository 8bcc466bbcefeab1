/*
 * Shows the select with its placeholder, with a choice, with an error and disabled. The empty
 * value matches neither option, which is why the first state shows the placeholder.
 */
import { owned } from '../../../gallery/owned';
import type { GalleryEntry } from '../../../gallery/types';
import { Select } from './Select';

export const gallery: GalleryEntry = {
  name: 'Select',
  component: owned(Select, 'onSelect'),
  props: {
    label: 'State',
    placeholder: 'Select a state',
    value: '',
    options: [
      { label: 'Mississippi', value: 'MS' },
      { label: 'New Jersey', value: 'NJ' },
    ],
  },
  states: { chosen: { value: 'MS' }, error: { hasError: true }, disabled: { disabled: true } },
  width: 320,
};
