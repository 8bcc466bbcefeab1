export { getActiveQaMfaId, setActiveQaMfaId, useActiveQaMfaId, usePublishQaMfaId } from './activeQaMfaId';

export { createMfaHttpStatusError } from './errors/createMfaHttpStatusError';
export type { MfaErrorMessages } from './errors/handleMfaFlowError';
export { normalizeMfaError, type NormalizedMfaError } from './errors/normalizeMfaError';
export { extractRetryAfterSeconds } from './errors/rateLimitDetails';
export { formatMfaLockoutDuration } from './lockout/formatMfaLockoutDuration';
export {
  clearMfaRateLimitBlockedUntil,
  getMfaRateLimitBlockedUntil,
  setMfaRateLimitBlockedUntil,
} from './lockout/mfaRateLimit';
export { useMfaRateLimitLockout } from './lockout/useMfaRateLimitLockout';

export { IdentityMfaProvider, useIdentityMfaApi } from './api/IdentityMfaProvider';
export {
  useMfaAuthenticate,
  useMfaAuthenticateV2,
  useMfaAuthenticateV3,
  useMfaEnableDisable,
  useMfaPush,
  useMfaPushV1,
  useUnknownTwoFactorChange,
} from './api/mfaMutations';
export { MFA_SETTINGS_QUERY_KEY, useMfaSettings } from './api/useMfaSettings';

export type { MfaStrategy } from './flow/types';
export { useMfaFlow, type MfaFlow } from './flow/useMfaFlow';
export { useMfaIdRef } from './flow/useMfaIdRef';
export { useForgotCredentialsMfaStrategy } from './strategies/useForgotCredentialsMfaStrategy';
export { useMfaChangePasswordStrategy } from './strategies/useMfaChangePasswordStrategy';
export { useMfaLoginStrategy } from './strategies/useMfaLoginStrategy';
export { useMfaPushStrategy } from './strategies/useMfaPushStrategy';
export { useToggleTwoFactorMfaStrategy } from './strategies/useToggleTwoFactorMfaStrategy';

export { deriveMfaChannel } from './profile/deriveMfaChannel';
export { readMfaChallenge } from './profile/readMfaChallenge';
export { useMfaUpdatePlayerStrategy } from './profile/useMfaUpdatePlayerStrategy';
export { useProfileUpdateWithMfa } from './profile/useProfileUpdateWithMfa';

export { ApiError } from './screens/ApiError';
export { ChangeMultiFactorAuthChannelButton } from './screens/ChangeMultiFactorAuthChannelButton';
export type { CodeScreenParts } from './screens/codeScreenParts';
export { MfaInput } from './screens/MfaInput';
export { useVerifyDeviceContext, VerifyDeviceProvider } from './screens/VerifyDeviceProvider';
export { VerifyMFALayout, type VerifyMFALayoutProps } from './screens/VerifyMFALayout';
