/*
 * Gallery entry for the text field: an email field as the base, with a password state and an error
 * state.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { InputStyles } from '../Input/InputStyles';
import { TextField } from './TextField';

/**
 * Taken from the styles of the input, so an option added there turns up here without an edit.
 */
const { size, disabled, status } = InputStyles.variants;

export const gallery: GalleryEntry = {
  name: 'TextField',
  component: TextField,
  variants: { size, disabled, status },
  props: { label: 'Email Address', labelTextSize: 'sm-bold', placeholder: 'Enter email', type: 'email' },
  states: {
    password: { type: 'password', label: 'Password', placeholder: 'Enter password', defaultValue: 'correct horse' },
    error: { status: 'negative', statusMessage: 'Enter a valid email address.', defaultValue: 'player@' },
  },
  width: 320,
};
