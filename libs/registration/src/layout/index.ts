export { cancelLoginExit, DUPLICATE_ACCOUNT_ROUTES, goToLogin, useExitNavigation } from './exitNavigation';
export { LoadingOverlay } from './loaders';
export { setRegistrationPrefillEmail } from './prefillEmail';
export { default as RegistrationContainer } from './RegistrationContainer';
export { RegistrationIndex } from './RegistrationIndex';
export { RegistrationLayout } from './RegistrationLayout';
export { SportsbookPage } from './SportsbookPage';
export { useForcedLogoutOverlay } from './useForcedLogoutOverlay';
export { useSubmit } from './useSubmit';
