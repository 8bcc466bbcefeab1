/** What the app tells the casino's libraries, and what they ask of it. They learn nothing another way. */
export {
  bonusBalanceInvalidatedTopic,
  bonusesInvalidatedTopic,
  promosNavigateToListTopic,
  walletBalanceUpdatedTopic,
  walletDepositOpenTopic,
} from './money';
export { analyticsEventTopic, analyticsScreenViewTopic, realtimeBonusTerminatedTopic } from './notices';
export {
  geoCheckRequiredTopic,
  geoStatusTopic,
  kycCheckRequiredTopic,
  kycStatusUpdatedTopic,
  sessionLoginDismissedTopic,
  sessionLoginRequiredTopic,
  type SessionState,
  sessionStateTopic,
} from './session';
export { geoModalRequestedTopic } from '@varantis/core-data-stream';
