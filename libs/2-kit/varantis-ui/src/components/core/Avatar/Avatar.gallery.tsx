import type { GalleryEntry } from '../../../gallery/types';
import { Icon } from '../Icon/Icon';
import { Avatar } from './Avatar';
import { AvatarSlot } from './AvatarSlot';
import { AvatarStyles } from './AvatarStyles';

const { size, type, border, showBorder } = AvatarStyles.variants;

export const gallery: GalleryEntry = {
  name: 'Avatar',
  component: Avatar,
  variants: { size, type, border, showBorder },
  props: { icon: <Icon name="icon_ui_person" size="md" color="fg-moderate" /> },
  states: {
    empty: { icon: undefined },
    token: { bgColor: 'bg-primary-minimal', borderColor: 'fg-primary', size: '3xl' },
    slot: { size: '3xl', slot: <AvatarSlot sizeMap={{ width: 48, height: 48 }} bg="status-positive" /> },
  },
};
