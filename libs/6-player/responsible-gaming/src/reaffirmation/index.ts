export { GamingLimitsReaffirmationOverlay } from './GamingLimitsReaffirmationOverlay';
export { PendingDepositLimitsSchema, PendingSessionLimitsSchema, PendingWagerLimitsSchema } from './pendingLimits';
