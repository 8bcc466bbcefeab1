export { KycResponseSchema, ReattestationResponseSchema } from './kycSchemas';
export { usePostLoginKycCheck } from './usePostLoginKycCheck';
export { useDormancyReactivationRedirect, useVerifiedSuccessRedirect } from './redirects';
