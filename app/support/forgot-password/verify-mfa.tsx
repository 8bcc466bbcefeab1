export { ForgotPasswordVerifyMFARoute as default } from '@varantis/login/recovery/forgot-password/ForgotPasswordVerifyMFARoute';
