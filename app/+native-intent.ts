export { redirectSystemPath, redirectSystemPath as default } from '@varantis/app-shell/nativeIntent';
