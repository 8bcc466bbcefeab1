import type { DeviceBiometrics } from './types';

/** A browser has passkeys, but no check that would only say yes or no. */
export const deviceBiometrics: DeviceBiometrics = {
  hasHardware: async () => false,
  isEnrolled: async () => false,
  sensors: async () => [],
  authenticate: async () => ({ success: false, error: 'not_available' }),
};
