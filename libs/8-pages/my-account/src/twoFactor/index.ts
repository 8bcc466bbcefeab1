export { ToggleTwoFactorLayout, ToggleTwoFactorSuccessScreen, ToggleTwoFactorVerifyMFARoute } from './toggleTwoFactor';
export { TwoFactorView } from './TwoFactorView';
