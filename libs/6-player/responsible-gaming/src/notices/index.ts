export { GamingLimitsLogoutModal } from './GamingLimitsLogoutModal';
