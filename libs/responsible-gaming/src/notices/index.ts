export { GamingLimitsLogoutModal } from './GamingLimitsLogoutModal';
export { useGamingLimitsLogoutModal } from './useGamingLimitsLogoutModal';
