/*
 * Describes Input for the gallery. The variants are read from InputStyles and the types from
 * inputTypes, so a size or type added there turns up here by itself.
 */
import { owned } from '../../../gallery/owned';
import type { GalleryEntry } from '../../../gallery/types';
import { Input } from './Input';
import { InputStyles } from './InputStyles';
import { inputTypes } from './inputTypes';

/**
 * The other variants stay out: isFocused, for one, follows the focus events inside Input.
 */
const { size, disabled, status } = InputStyles.variants;

/**
 * Object.fromEntries gives each type an empty object, like a variant that adds no classes.
 */
export const gallery: GalleryEntry = {
  name: 'Input',
  component: owned(Input),
  variants: { size, disabled, status, type: Object.fromEntries(inputTypes.map((type) => [type, {}])) },
  props: { placeholder: 'Enter email', accessibilityLabel: 'Example' },
  states: {
    icons: { leadingIcon: 'ui_search', trailingIcon: 'ui_clock' },
    'inset label': { insetLabel: 'Email Address', value: 'player@example.com' },
    'own colours': {
      type: 'search-input',
      size: 'md',
      borderSize: '0',
      bgColor: 'bg-layer-two',
      textColor: 'fg-default',
      placeholderColor: 'fg-moderate',
      leadingIcon: 'ui_search',
      placeholder: 'Search',
    },
  },
  width: 320,
};
