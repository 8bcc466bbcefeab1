/*
 * Sets out LogoLockup for the gallery with three logos, and varies what stands between them or
 * takes their place.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { Icon } from '../Icon/Icon';
import { LogoLockup } from '.';

const logo = (name: string) => ({ content: <Icon name={name} size={90} decorative />, accessibilityLabel: name });
const slots = [logo('brand_varantis_sportsbook'), logo('brand_varantis_orlenza'), logo('brand_quenmark')];

/**
 * Three logos leave two gaps, so the divider list has two entries: no line in the first gap, a
 * line of width 2 in the second. The two skeleton sizes leave one gap.
 */
export const gallery: GalleryEntry = {
  name: 'LogoLockup',
  component: LogoLockup,
  props: { slots, gap: 3 },
  states: {
    'first divider': { divider: 'first' },
    'all dividers': { divider: 'all', dividerColor: 'fg-primary' },
    'divider list': { divider: [{ show: false }, { color: 'fg-default', width: 2 }] },
    bisect: { bisect: { text: '|' } },
    skeleton: {
      skeleton: [
        { width: 90, height: 20 },
        { width: 40, height: 20 },
      ],
      divider: 'all',
    },
  },
};
