/*
 * Describes the Nav bar for a gallery: the values of its three look props, a base set of three
 * items with one disabled, and named states that give further props. 'on a dark surface' is a key
 * of both `surfaces` and `states`, so rename the two together.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { Nav } from './Nav';

/**
 * Only the keys say something here; the option objects are empty and add no props of their own.
 */
const looks = {
  variant: { tab: {}, pill: {}, stacked: {} },
  type: { default: {}, minimal: {}, ghost: {} },
  size: { xs: {}, sm: {}, md: {}, lg: {} },
};

export const gallery: GalleryEntry = {
  name: 'Nav',
  component: Nav,
  variants: looks,
  width: 360,
  props: {
    items: [
      { id: 'a', label: 'Popular', leadingIcon: 'icon_ui_boost' },
      { id: 'b', label: 'Game lines', leadingIcon: 'ui_trophy' },
      { id: 'c', label: 'Closed', leadingIcon: 'ui_trophy', disabled: true },
    ],
  },
  surfaces: { 'on a dark surface': 'bg-brand-vrn-pine' },
  states: {
    'on a dark surface': { boldText: true, showBottomBorder: true, forceReadability: { type: 'onDark' } },
    placeholders: { skeleton: true },
    'bottom border': { showBottomBorder: true },
    'starts beyond its edge': {
      items: ['All', 'Football', 'Basketball', 'Baseball', 'Hockey', 'Soccer', 'Tennis'].map((label) => ({
        id: label,
        label,
      })),
      initialActive: 'Tennis',
    },
    'equal widths': { simple: true, equalWidth: true, variant: 'pill', type: 'minimal' },
  },
};
