/*
 * Sample props that show one selected row, one with an icon and one disabled, plus a state whose
 * menu lines up with the trigger's right edge.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { Dropdown } from '.';

const nothing = () => undefined;

export const gallery: GalleryEntry = {
  name: 'Dropdown',
  component: Dropdown,
  props: {
    label: 'Sort by',
    items: [
      { id: 'time', label: 'Time', selected: true, onPress: nothing },
      { id: 'odds', label: 'Odds', icon: 'icon_ui_info', onPress: nothing },
      { id: 'league', label: 'League', disabled: true, onPress: nothing },
    ],
  },
  states: { 'at the right edge': { align: 'right', className: 'self-end' } },
};
