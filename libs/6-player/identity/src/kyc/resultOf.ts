import type { KycResult, KycStatus } from '@varantis/core-kyc/store';

/** A result of which only the status is known. */
export const resultOf = (status: KycStatus): KycResult => ({
  status,
  adhocDocRequests: [],
  questions: null,
  expiresAt: null,
  kycResolutionType: '',
  docsTethered: null,
});
