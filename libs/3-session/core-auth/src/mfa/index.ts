export { createMfaHttpStatusError } from './errors/createMfaHttpStatusError';
export type { MfaErrorMessages } from './errors/handleMfaFlowError';
export { normalizeMfaError, type NormalizedMfaError } from './errors/normalizeMfaError';

export { IdentityMfaProvider, useIdentityMfaApi } from './api/IdentityMfaProvider';
export { resumeTwoFactorChange, useMfaAuthenticate, useMfaPushV1, useUnknownTwoFactorChange } from './api/mfaMutations';
export { useMfaSettings } from './api/useMfaSettings';

export type { MfaStrategy } from './flow/types';
export { useMfaFlow, type MfaFlow } from './flow/useMfaFlow';
export { useMfaIdRef } from './flow/useMfaIdRef';
export { useForgotCredentialsMfaStrategy } from './strategies/useForgotCredentialsMfaStrategy';
export { useMfaChangePasswordStrategy } from './strategies/useMfaChangePasswordStrategy';
export { useMfaLoginStrategy } from './strategies/useMfaLoginStrategy';
export { useToggleTwoFactorMfaStrategy } from './strategies/useToggleTwoFactorMfaStrategy';

export { readMfaChallenge } from './profile/readMfaChallenge';
export { useMfaUpdatePlayerStrategy } from './profile/useMfaUpdatePlayerStrategy';

export { MfaInput } from './screens/MfaInput';
export { VerifyDeviceProvider } from './screens/VerifyDeviceProvider';
export { VerifyMFALayout, type VerifyMFALayoutProps } from './screens/VerifyMFALayout';
