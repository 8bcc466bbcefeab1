export { getBiometricLabel } from './biometricLabels';
export { biometricService } from './service';
export { useBiometricCapability } from './useBiometricCapability';
export { useBiometricSettings } from './useBiometricSettings';
export { useHasStoredCredentials } from './useHasStoredCredentials';
