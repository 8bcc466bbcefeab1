export { ModalsRewardCenterLayout as default } from '@varantis/app-shell/ModalsRewardCenterLayout';
