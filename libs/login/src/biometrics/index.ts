export { biometricState, sessionState } from '@varantis/core-auth';
export { BiometricService } from './BiometricService';
export { getBiometricIcon, getBiometricLabel } from './biometricLabels';
export {
  StoredCredentialsSchema,
  type BiometricCapability,
  type BiometricDisableReason,
  type BiometricDisableResult,
  type BiometricLoginOutcome,
  type BiometricType,
} from './biometricTypes';
export { createBiometricAdapter, DeviceBiometricAdapter, type BiometricAdapter } from './deviceAdapter';
export { fireBiometricAnalyticsEvent, type BiometricAnalyticsEvent } from './fireBiometricAnalyticsEvent';
export { MAX_BIOMETRIC_LOGIN_ATTEMPTS } from './loginWithStoredCredentials';
export { biometricService } from './service';
export { useBiometricCapability } from './useBiometricCapability';
export { useBiometricLogin } from './useBiometricLogin';
export { useBiometricSettings } from './useBiometricSettings';
export { useHasStoredCredentials } from './useHasStoredCredentials';
