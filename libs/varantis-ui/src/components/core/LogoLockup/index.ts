export { LogoLockup } from './LogoLockup';
export { LogoLockupDivider } from './LogoLockupDivider';
export { LogoLockupSkeleton } from './LogoLockupSkeleton';
export { LogoLockupSlot } from './LogoLockupSlot';
export { LogoLockupStyles } from './logoLockupStyles';
export { useLogoLockup } from './useLogoLockup';
export type { LogoLockupProps } from './types';
