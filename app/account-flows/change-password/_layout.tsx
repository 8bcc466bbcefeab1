export { ChangePasswordLayout as default } from '@varantis/my-account/changes/password';
