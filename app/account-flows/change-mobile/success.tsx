export { ChangeMobileSuccessScreen as default } from '@varantis/my-account/changes/mobile';
