export { Avatar } from './Avatar';
export { AvatarBgElement, AvatarImage } from './AvatarImage';
export { AvatarSlot, type AvatarSlotProps, calcDivideBy } from './AvatarSlot';
export { AvatarStyles } from './AvatarStyles';
export { type AvatarProps, useAvatar } from './useAvatar';
