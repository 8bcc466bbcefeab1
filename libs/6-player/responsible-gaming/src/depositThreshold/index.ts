export { DepositThresholdNotificationModal } from './DepositThresholdNotificationModal';
export { DepositThresholdSchema } from './useDepositThreshold';
