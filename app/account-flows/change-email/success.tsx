export { ChangeEmailSuccessScreen as default } from '@varantis/my-account/changes/email';
