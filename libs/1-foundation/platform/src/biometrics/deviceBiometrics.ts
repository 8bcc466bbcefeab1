import type { BiometricSensor, DeviceBiometrics } from './types';

// The package starts a native service when it loads, which a start that asks for nothing can spare.
const device = () => import('expo-local-authentication');

/** In the order of the system's own numbers, from 1 on. */
const SENSORS: readonly BiometricSensor[] = ['fingerprint', 'face', 'iris'];

export const deviceBiometrics: DeviceBiometrics = {
  hasHardware: async () => (await device()).hasHardwareAsync(),
  isEnrolled: async () => (await device()).isEnrolledAsync(),
  async sensors() {
    const types = await (await device()).supportedAuthenticationTypesAsync();
    return types.flatMap((type) => SENSORS[type - 1] ?? []);
  },
  async authenticate({ message, cancelLabel }) {
    const { authenticateAsync } = await device();
    const answer = await authenticateAsync({ promptMessage: message, cancelLabel, disableDeviceFallback: false });
    return answer.success ? { success: true } : { success: false, error: answer.error };
  },
};
