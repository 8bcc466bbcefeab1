export { ToggleTwoFactorVerifyMFARoute as default } from '@varantis/my-account/twoFactor';
