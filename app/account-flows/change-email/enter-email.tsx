export { EnterEmailScreen as default } from '@varantis/my-account/changes/email';
