export { ForgotPasswordNewPasswordRoute as default } from '@varantis/login/recovery/forgot-password/ForgotPasswordNewPasswordRoute';
