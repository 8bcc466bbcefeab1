import type { GalleryEntry } from '../../../gallery/types';
import { Icon } from '../Icon/Icon';
import { Avatar } from './Avatar';
import { avatarPixels } from './avatarPixels';
import { AvatarSlot } from './AvatarSlot';
import { AvatarStyles } from './AvatarStyles';
import type { AvatarProps } from './useAvatar';

const { size, type, border, showBorder } = AvatarStyles.variants;

/** How large an icon stands in an avatar is the caller's choice. */
const Person = ({ size = '2xl' }: Pick<AvatarProps, 'size'>) => (
  <Icon name="icon_ui_person" size={(typeof size === 'number' ? size : avatarPixels[size]) / 2} color="fg-moderate" />
);

export const gallery: GalleryEntry = {
  name: 'Avatar',
  // The props are spread after the icon, so an explicit `icon: undefined`, as in the `empty`
  // state, takes the person away.
  component: (props: AvatarProps) => <Avatar icon={<Person size={props.size} />} {...props} />,
  variants: { size, type, border, showBorder },
  states: {
    empty: { icon: undefined },
    token: { bgColor: 'bg-primary-minimal', borderColor: 'fg-primary', size: '3xl' },
    slot: { size: '3xl', slot: <AvatarSlot sizeMap={{ width: 48, height: 48 }} bg="status-positive" /> },
  },
};
