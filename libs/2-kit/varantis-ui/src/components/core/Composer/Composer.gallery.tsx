/*
 * Shows Composer in the gallery as a two-colour gradient with an icon on top, in both shapes.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { Icon } from '../Icon/Icon';
import { Composer } from './Composer';

/**
 * Both layers are absolute and give no size, so the 64 by 64 must come from positioning.
 */
export const gallery: GalleryEntry = {
  name: 'Composer',
  component: Composer,
  variants: { shape: { circle: {}, square: {} } },
  props: {
    positioning: { position: 'relative', width: 64, height: 64 },
    elements: [
      { background: { primaryColor: '#00338D', secondaryColor: '#C60C30', colorMode: 'both', gradient: 'vertical' } },
      { foreground: { element: <Icon name="icon_sports_football" size="2xl" color="fg-global-white" /> } },
    ],
  },
};
