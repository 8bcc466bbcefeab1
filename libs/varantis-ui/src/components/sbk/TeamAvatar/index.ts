export { AvatarSBK, type AvatarSBKProps, useAvatarSBK } from './AvatarSBK';
