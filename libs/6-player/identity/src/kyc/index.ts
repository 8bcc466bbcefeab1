export { postProvideReAttestation } from './kycApi';
export { getRestrictedReason } from './kycErrors';
export type { KycResponseSchema, ReattestationResponseSchema } from './kycSchemas';
export { verificationPath } from './kycStatusToRoute';
export { applyKycResultToStore } from './navigateByKycResult';
export { useDormancyReactivationRedirect, useVerifiedSuccessRedirect } from './redirects';
export { useKycEntry } from './useKycEntry';
export type { KycEntry } from './useKycEntry';
export { usePostLoginKycCheck } from './usePostLoginKycCheck';
