export { ChangeMobileVerifyMFARoute as default } from '@varantis/my-account/changes/mobile';
