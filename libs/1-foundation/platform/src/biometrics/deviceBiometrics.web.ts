import type { BiometricSensor, DeviceBiometrics } from './types';

/** What an e2e test’s page says the device has. A release build asks no page. */
function lentSensors(): BiometricSensor[] {
  if (process.env.EXPO_PUBLIC_BUILD === 'release') return [];
  return (globalThis as { __VARANTIS_SENSORS__?: BiometricSensor[] }).__VARANTIS_SENSORS__ ?? [];
}
const hasAny = async () => lentSensors().length > 0;

/** A browser has passkeys, but no check that would only say yes or no. */
export const deviceBiometrics: DeviceBiometrics = {
  hasHardware: hasAny,
  isEnrolled: hasAny,
  sensors: async () => lentSensors(),
  authenticate: async () => ((await hasAny()) ? { success: true } : { success: false, error: 'not_available' }),
};
