import { createPersistentStorage, createSecureStorage } from '@varantis/storage';
import { BiometricService } from './BiometricService';
import { createBiometricAdapter } from './deviceAdapter';

/** The app's one instance. */
export const biometricService = new BiometricService(
  createBiometricAdapter(),
  createSecureStorage('biometric_'),
  createPersistentStorage('biometric_pref_'),
);
