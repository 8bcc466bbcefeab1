/*
 * Gallery entry for the tile. The sizes are built from the presets as states of their own, next to
 * loading, not pressable and selected while disabled.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { Tile } from '.';
import { tileReferenceWidths, tileSizePresets, tileStyles } from './tileStyles';

const { rounded, selected, disabled } = tileStyles.variants;

/**
 * Size is left out of `variants` because each size is shown at its own width: "size sm" is titled
 * "Compact" and 110 wide. The empty `onSelect` makes the base tile pressable.
 */
export const gallery: GalleryEntry = {
  name: 'Tile',
  component: Tile,
  variants: { rounded, selected, disabled },
  props: { icon: 'icon_ui_info', title: 'Parlay', description: 'Several picks', onSelect: () => undefined },
  width: tileReferenceWidths.md,
  states: {
    ...Object.fromEntries(
      Object.entries(tileSizePresets).map(([size, { label, intent, referenceWidth }]) => [
        `size ${size}`,
        { size, title: label, description: intent, style: { width: referenceWidth } },
      ]),
    ),
    loading: { skeleton: true },
    'not pressable': { onSelect: undefined },
    'selected and disabled': { selected: true, disabled: true },
  },
};
