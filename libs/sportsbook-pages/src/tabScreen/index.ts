export { SyncPauseProvider, TabScreenContainer } from './TabScreenContainer';
