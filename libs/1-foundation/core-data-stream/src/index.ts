export { messageBus } from './bus/appBus';
export { createChannel } from './bus/createChannel';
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
export { GameLaunchedFrom, resolveLaunchSource } from './topics/GameLaunchedFrom';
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
  routeStateTopic,
  shopLandingLoadFailedTopic,
} from './topics/shell';

export { ConnectionState } from './stream/ConnectionState';
export { StreamAdapter, type StreamConnectOptions, type StreamHandler } from './stream/StreamAdapter';
export { getStreamManager, setStreamAdapter } from './stream/streamManagers';
export { SyncPauseContext } from './stream/SyncPauseContext';
export { useStreamSubscription } from './stream/useStreamSubscription';

export { onChanceToReconnect } from './network/onChanceToReconnect';
