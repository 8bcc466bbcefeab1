/*
 * Sample props for a field around an email input, with states for a description and for an error.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { Input } from '../Input/Input';
import { Field } from './Field';
import { FieldStyles } from './FieldStyles';

/**
 * The input's aria-labelledby must repeat the labelId given to the field, or the input loses its
 * name for screen readers.
 */
export const gallery: GalleryEntry = {
  name: 'Field',
  component: Field,
  variants: FieldStyles.variants,
  props: {
    label: 'Email Address',
    labelId: 'gallery-field-label',
    children: <Input type="email" placeholder="Enter email" aria-labelledby="gallery-field-label" />,
  },
  states: {
    description: { description: 'We only use it to sign you in.' },
    error: { status: 'negative', statusMessage: 'Enter a valid email address.' },
  },
  width: 320,
};
