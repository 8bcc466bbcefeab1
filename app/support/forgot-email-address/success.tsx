export { ForgotEmailSuccessScreen as default } from '@varantis/login/recovery/forgot-email/ForgotEmailSuccessScreen';
