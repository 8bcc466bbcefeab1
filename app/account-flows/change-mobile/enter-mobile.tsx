export { EnterMobileScreen as default } from '@varantis/my-account/changes/mobile';
