export { ChangePasswordSuccessScreen as default } from '@varantis/my-account/changes/password';
