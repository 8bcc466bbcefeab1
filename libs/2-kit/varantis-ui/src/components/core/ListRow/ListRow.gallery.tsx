/*
 * Sets out ListRow for the gallery: a plain entry as the base, and states that override its label,
 * end icon, selection or divider.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { ListRow } from './ListRow';

/**
 * Left out of `selected`, where ListRow puts its tick in the icon's place.
 */
const chevron = { name: 'icon_ui_chevron_right', size: 12, color: 'fg-moderate' };

export const gallery: GalleryEntry = {
  name: 'ListRow',
  component: ListRow,
  width: 340,
  props: { label: 'Odds Format', onPress: () => {} },
  states: {
    menu: { icon: chevron },
    selected: { label: 'New Jersey', selected: true },
    busy: { label: 'Current Location', busy: true },
    disabled: { icon: chevron, disabled: true },
    'long and last': {
      label: 'I no longer have the phone number that is on my account',
      icon: chevron,
      showDivider: false,
    },
  },
};
