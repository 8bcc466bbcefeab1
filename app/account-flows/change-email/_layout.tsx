export { ChangeEmailLayout as default } from '@varantis/my-account/changes/email';
