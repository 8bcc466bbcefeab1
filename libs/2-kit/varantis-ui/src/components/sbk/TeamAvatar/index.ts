export { AvatarSBK, type AvatarSBKProps } from './AvatarSBK';
