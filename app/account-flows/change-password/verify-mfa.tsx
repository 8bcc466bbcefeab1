export { ChangePasswordVerifyMFARoute as default } from '@varantis/my-account/changes/password';
