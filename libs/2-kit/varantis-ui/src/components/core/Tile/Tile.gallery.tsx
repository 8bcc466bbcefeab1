import type { GalleryEntry } from '../../../gallery/types';
import { Tile } from '.';
import { tileStyles } from '.';

const { size, rounded, selected, disabled } = tileStyles.variants;

export const gallery: GalleryEntry = {
  name: 'Tile',
  component: Tile,
  variants: { size, rounded, selected, disabled },
  props: { icon: 'icon_ui_info', title: 'Parlay', description: 'Several picks', onSelect: () => undefined },
  width: 140,
  states: {
    loading: { skeleton: true },
    'not pressable': { onSelect: undefined },
    'selected and disabled': { selected: true, disabled: true },
  },
};
