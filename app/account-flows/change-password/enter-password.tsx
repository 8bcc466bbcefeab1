export { EnterPasswordScreen as default } from '@varantis/my-account/changes/password';
