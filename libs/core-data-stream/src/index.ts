export { messageBus } from './bus/appBus';
export { createChannel, type Channel } from './bus/createChannel';
export { Topic, type TopicInput, type TopicPayload } from './bus/Topic';

export {
  depositRequestedTopic,
  gameChangedTopic,
  gameClosedTopic,
  gameCloseRequestedTopic,
  gameForceCloseRequestedTopic,
  gameReloadRequestedTopic,
  gameTrackingEndedTopic,
  gameTrackingStartedTopic,
  gameUnavailableTopic,
  iframeLoadedTopic,
  iframeLoadErrorTopic,
  iframePostMessageTopic,
  launchApprovedTopic,
  launchBlockedByGeoTopic,
  launchCompletedTopic,
  launchFailedTopic,
  launchRequestedTopic,
  orientationLockedTopic,
  orientationUnlockedTopic,
  providerMessageTopic,
} from './topics/gameLauncher';
export {
  GameLaunchedFrom,
  lobbyTypeToGameLaunchedFrom,
  resolveLaunchSource,
  resolveQuicklinkSource,
} from './topics/GameLaunchedFrom';
export {
  QUICK_PLAY_STORAGE_KEY,
  quickPlayChannel,
  quickPlayFeatureDisabledTopic,
  quickPlayFeatureEnabledTopic,
} from './topics/quickPlay';
export { rewardsTierStateTopic, varantisRewardsFetchRequestedTopic, varantisRewardsStateTopic } from './topics/rewards';
export {
  forYouRefreshRequestedTopic,
  geoModalRequestedTopic,
  linkOpenedTopic,
  lobbyReadyTopic,
  routeStateTopic,
  shopLandingLoadFailedTopic,
} from './topics/shell';

export { ConnectionState } from './stream/ConnectionState';
export { ReferenceCounter } from './stream/ReferenceCounter';
export { StreamAdapter, type StreamConnectOptions, type StreamHandler, type Unsubscribe } from './stream/StreamAdapter';
export { NoStreamAdapterError, StreamNotConnectedError } from './stream/streamErrors';
export {
  DEFAULT_PING_INTERVAL_MS,
  DEFAULT_PING_TIMEOUT_MS,
  DEFAULT_MAX_RECONNECT_ATTEMPTS,
  RECONNECT_BASE_DELAY_MS,
  RECONNECT_MAX_DELAY_MS,
  RECONNECT_JITTER_MS,
  MOCK_CONNECT_DELAY_MS,
} from './stream/streamDefaults';
export { StreamManager } from './stream/StreamManager';
export { getStreamManager, setStreamAdapter } from './stream/streamManagers';
export { MockAdapter } from './stream/MockAdapter';
export { SyncPauseContext } from './stream/SyncPauseContext';
export { useConnectionState } from './stream/useConnectionState';
export { useStreamManager } from './stream/useStreamManager';
export { useStreamSubscription } from './stream/useStreamSubscription';

export type { NetworkDetector } from './network/NetworkDetector';
export { BrowserNetworkDetector, createBrowserNetworkDetector } from './network/BrowserNetworkDetector';
export { DeviceNetworkDetector, createDeviceNetworkDetector } from './network/DeviceNetworkDetector';
export { createNetworkDetector } from './network/createNetworkDetector';
export { onChanceToReconnect } from './network/onChanceToReconnect';
