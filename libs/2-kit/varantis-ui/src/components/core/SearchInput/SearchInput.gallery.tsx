/*
 * Shows the search field empty, filled and with a microphone.
 */
import { owned } from '../../../gallery/owned';
import type { GalleryEntry } from '../../../gallery/types';
import { SearchInput } from './SearchInput';

/**
 * Being an object, it is taken as the service as it is, so the microphone shows whatever the
 * device can do.
 */
const silent = {
  requestPermissions: async () => 'undetermined',
  startListening: () => {},
  stopListening: () => {},
  getStatus: () => 'idle',
};

export const gallery: GalleryEntry = {
  name: 'SearchInput',
  component: owned(SearchInput),
  width: 300,
  props: { dictation: false },
  states: { filled: { value: 'New York' }, 'with microphone': { dictation: silent } },
};
