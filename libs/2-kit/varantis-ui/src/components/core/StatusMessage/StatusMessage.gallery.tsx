/*
 * Describes the status message for the gallery: base props, the variants taken from its styles,
 * and two extra states, one pending and one with a text long enough to wrap.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { StatusMessage } from './StatusMessage';
import { StatusMessageStyles } from './StatusMessageStyles';

export const gallery: GalleryEntry = {
  name: 'StatusMessage',
  component: StatusMessage,
  variants: StatusMessageStyles.variants,
  props: { text: 'Your location was confirmed.', status: 'positive' },
  states: {
    pending: { status: 'pending', text: 'Checking your location' },
    'two lines': {
      status: 'negative',
      text: 'The email address or password that you entered does not match our records.',
    },
  },
  width: 320,
};
