export { TabStack as default } from '@varantis/app-shell/TabStack';
