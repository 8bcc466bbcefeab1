/** Ready for the platform's font loader. */
export { wholeFonts as vuiFontAssets } from './wholeFonts';
