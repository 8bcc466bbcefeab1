export { ForgotEmailLayout as default } from '@varantis/login/recovery/forgot-email/ForgotEmailLayout';
