/*
 * Describes SBKButton for the gallery: its four sizes, sample props with a team avatar, and the
 * props that set each state apart.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { SBKButton } from '.';

export const gallery: GalleryEntry = {
  name: 'SBKButton',
  component: SBKButton,
  variants: { size: { xs: '', sm: '', md: '', lg: '' } },
  props: { text: 'Houston Orbit', type: 'secondary', avatar: { team: 'Houston Orbit' } },
  states: {
    square: { borderRadius: 'sm' },
    described: { description: 'To win the title' },
    skeleton: { type: 'skeleton' },
  },
};
