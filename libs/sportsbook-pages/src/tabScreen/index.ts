export { SyncPauseProvider, TabScreenContainer } from './TabScreenContainer';
export type { TabScreenContainerProps } from './TabScreenContainer';
