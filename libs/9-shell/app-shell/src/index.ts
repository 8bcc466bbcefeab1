export { PageFailedScreen } from './root/PageFailedScreen';
export { RootLayout } from './root/RootLayout';

/** A link straight into a modal still has the app's home page below it. */
export const unstable_settings = { anchor: '(tabs)' };
