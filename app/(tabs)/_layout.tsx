export { TabsLayout as default } from '@varantis/sportsbook-pages/shell';
