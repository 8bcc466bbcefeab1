export { ChangeEmailVerifyMFARoute as default } from '@varantis/my-account/changes/email';
