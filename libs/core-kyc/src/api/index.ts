export { postKYC } from './kycApi';
export { getRestrictedReason, getRestrictedReasonFromError, KycProhibitedError, parseKycError } from './kycErrors';
export type { ParsedKycError, RestrictedReason } from './kycErrors';
export { KycResponseSchema } from './schemas';
