export { ChangeMobileLayout as default } from '@varantis/my-account/changes/mobile';
