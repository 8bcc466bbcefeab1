/*
 * Describes CodeField for the gallery, taking the variants to show from its style definition, with
 * one empty state and one holding a refused six-digit code.
 */
import { owned } from '../../../gallery/owned';
import type { GalleryEntry } from '../../../gallery/types';
import { CodeField } from './CodeField';
import { CodeFieldStyles } from './CodeFieldStyles';

const { look, disabled, error } = CodeFieldStyles.variants;

export const gallery: GalleryEntry = {
  name: 'CodeField',
  component: owned(CodeField),
  variants: { look, disabled, error },
  props: { value: '1234' },
  states: {
    empty: { value: '' },
    refused: { value: '123456', error: 'Incorrect code. Please try again.' },
  },
  width: 340,
};
