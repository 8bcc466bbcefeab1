import { deviceBiometrics } from './deviceBiometrics';
import type { BiometricAnswer, BiometricSensor, DeviceBiometrics } from './types';

interface BiometricsForTests {
  sensors: BiometricSensor[];
  isEnrolled?: boolean;
  /** What each prompt ends with; passes without it. */
  answer?: () => BiometricAnswer | Promise<BiometricAnswer>;
}

const scripted = ({ sensors, isEnrolled = true, answer }: BiometricsForTests): DeviceBiometrics => ({
  hasHardware: async () => sensors.length > 0,
  isEnrolled: async () => isEnrolled,
  sensors: async () => sensors,
  authenticate: async () => (answer ? answer() : { success: true }),
});

let current = deviceBiometrics;

/** The one place that asks the device who holds it. */
export const biometrics: DeviceBiometrics = {
  hasHardware: () => current.hasHardware(),
  isEnrolled: () => current.isEnrolled(),
  sensors: () => current.sensors(),
  authenticate: (prompt) => current.authenticate(prompt),
};

/** Gives the device sensors of a test's choice, in a browser too; without any it has its own again. */
export function setBiometricsForTests(device?: BiometricsForTests): void {
  current = device ? scripted(device) : deviceBiometrics;
}
