export { LogoLockup } from './LogoLockup';
