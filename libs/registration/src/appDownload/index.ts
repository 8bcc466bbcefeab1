export { generateOneLink, isAndroidBrowser, isMobileBrowser } from '../kyc/webExits';
