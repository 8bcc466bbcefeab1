/*
 * Describes the badge to the gallery: its variant tables, the props shared by the examples, and
 * named states that each add props of their own. The variants are read from BadgeStyles itself, so
 * the options listed are the ones that have classes.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { Badge } from './Badge';
import { BadgeStyles } from './badgeStyles';

/**
 * `hasText` is left out, since useBadge works it out and it is no prop.
 */
const { type, status, size, shape, variant } = BadgeStyles.variants;

export const gallery: GalleryEntry = {
  name: 'Badge',
  component: Badge,
  variants: { type, status, size, shape, variant },
  props: { text: 'Cash Out' },
  states: {
    'with icon': { icon: 'icon_ui_info', type: 'minimal', status: 'info', shape: 'square' },
    loading: { loading: true },
    count: { text: 150, max: 99, bgColor: 'status-notification', fgColor: 'fg-inverse', size: 'xs' },
    uppercase: { textFormat: 'uppercase', shape: 'square', bgColor: 'highlight-brand', fgColor: 'fg-inverse' },
    'raw colours': { bgColor: '#ffe9a8', borderColor: '#b8860b', fgColor: '#1A1A1A' },
    gradient: {
      gradient: { colors: ['#F7E7A1', '#C9962B'], direction: 'diagonal' },
      fgColor: '#1A1A1A',
      borderColor: '#C9962B',
      shape: 'square',
    },
    shadow: { showDropShadow: true },
  },
};
