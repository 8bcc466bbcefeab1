export { ForgotPasswordSuccessScreen as default } from '@varantis/login/recovery/forgot-password/ForgotPasswordSuccessScreen';
