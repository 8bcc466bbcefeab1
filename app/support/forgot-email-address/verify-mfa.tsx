export { ForgotEmailVerifyMFARoute as default } from '@varantis/login/recovery/forgot-email/ForgotEmailVerifyMFARoute';
