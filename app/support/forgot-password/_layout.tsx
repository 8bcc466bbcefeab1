export { ForgotPasswordLayout as default } from '@varantis/login/recovery/forgot-password/ForgotPasswordLayout';
