/*
 * Describes the switch as a gallery entry, with its variant choices read from the style definition
 * itself, so a size added there needs no change here.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { Toggle } from './Toggle';
import { ToggleStyles } from './toggleStyles';

/**
 * Picked by name, which leaves out `showAnimation` and `_isWeb`.
 */
const { size, shape, type, selected } = ToggleStyles.variants;

export const gallery: GalleryEntry = {
  name: 'Toggle',
  component: Toggle,
  variants: { size, shape, type, selected },
  props: { selected: true },
  states: {
    off: { selected: false },
    disabled: { disabled: true },
    'own icon': { icon: { name: 'icon_ui_clock', size: 'xs' } },
    gradient: { customColors: { trackGradientSelected: { colors: ['#F7E7A1', '#C9962B'] }, knobIconColor: '#7a5a12' } },
  },
};
