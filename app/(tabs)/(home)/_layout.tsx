export { HomeLayout as default } from '@varantis/app-shell/HomeLayout';

/**
 * A page opened by its address has the index page below.
 */
export const unstable_settings = { anchor: 'index' };
