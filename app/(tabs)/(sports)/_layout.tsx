export { TabStack as default } from '@varantis/app-shell/TabStack';

/**
 * Competitions or a collection opened by address stand above this page.
 */
export const unstable_settings = { anchor: 'all-sports/index' };
