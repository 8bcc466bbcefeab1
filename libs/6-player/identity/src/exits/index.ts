export {
  DUPLICATE_ACCOUNT_ROUTES,
  cancelLoginExit,
  goToLogin,
  resetLoginNavigationLatch,
  useExitNavigation,
} from './exitNavigation';
export { dismissToHome } from './exits';
export { useAppDownload } from './useAppDownload';
