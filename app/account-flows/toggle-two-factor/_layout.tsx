export { ToggleTwoFactorLayout as default } from '@varantis/my-account/twoFactor';
