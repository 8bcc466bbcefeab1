export { ToggleTwoFactorSuccessScreen as default } from '@varantis/my-account/twoFactor';
