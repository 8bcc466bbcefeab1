// Loaded on the first visit: the header shows the status.
export { Kyc } from './Kyc';
export { useIsKycLoading, useIsKycVerified, useKycStatus } from './hooks';
export { KYC_STATUSES, verification$ } from './verification';
export type { AdhocDocRequest, KbaQuestion, KycResult, KycStatus } from './verification';
