export { Avatar } from './Avatar';
export { type AvatarProps, useAvatar } from './useAvatar';
