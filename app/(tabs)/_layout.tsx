export { TabsLayout as default } from '@varantis/app-shell/TabsLayout';
