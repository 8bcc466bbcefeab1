import '../global.css';

export { PageFailedScreen as ErrorBoundary, RootLayout as default, unstable_settings } from '@varantis/app-shell';
