import '../global.css';
export { RootLayout as default, unstable_settings } from '@varantis/app-shell';
