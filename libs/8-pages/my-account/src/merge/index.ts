export { AccountsMergeModal } from './AccountsMergeModal';
export { IntroScreen } from './IntroScreen';
export { MergeAccountsLayout } from './MergeAccountsLayout';
export { MergeInProgressScreen } from './MergeInProgressScreen';
export { MergeVerifyMFARoute } from './MergeCodeStep';
export { ConfirmEmailRoute, ConfirmPhoneRoute } from './SelectionScreen';
export { SyncSuccessScreen } from './SyncSuccessScreen';
