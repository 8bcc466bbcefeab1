export {
  DUPLICATE_ACCOUNT_ROUTES,
  cancelLoginExit,
  goToLogin,
  resetLoginNavigationLatch,
  useExitNavigation,
} from './exitNavigation';
export { dismissToHome, exitAfterRegistrationInPlace } from './exits';
export { useAppDownload } from './useAppDownload';
