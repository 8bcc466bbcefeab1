/*
 * Puts the platform's biometrics module behind a small interface, so the service and the login
 * flow never touch it directly. On the way, a list of sensors is reduced to one type or null, and
 * error codes are reduced to a few failure reasons.
 */
import { biometrics, type BiometricSensor } from '@varantis/platform';
import type { BiometricFailureReason, BiometricType } from './biometricTypes';

export interface BiometricAdapter {
  hasHardware(): Promise<boolean>;
  getBiometricType(): Promise<BiometricType | null>;
  isEnrolled(): Promise<boolean>;
  authenticate(message: string): Promise<{ success: true } | { success: false; error: BiometricFailureReason }>;
}

export function mapDeviceAuthType(sensors: readonly BiometricSensor[], platform: string): BiometricType | null {
  const hasFace = sensors.includes('face');
  const hasFingerprint = sensors.includes('fingerprint');
  // Android doesn't tell which of the two it will ask for, so neither may be named.
  if (platform === 'android' && hasFace && hasFingerprint) return null;
  // The order decides when several sensors are reported: face, then fingerprint, then iris. Iris
  // and face together give 'face'.
  if (hasFace) return 'face';
  if (hasFingerprint) return 'fingerprint';
  return sensors.includes('iris') ? 'iris' : null;
}

/**
 * A finger or face that wasn't recognised counts as dismissed, and a device with nothing enrolled
 * counts as a hardware error.
 */
const REASONS = new Map<string, BiometricFailureReason>([
  ['user_cancel', 'user_dismissed'],
  ['user_fallback', 'user_dismissed'],
  ['system_cancel', 'user_dismissed'],
  ['authentication_failed', 'user_dismissed'],
  ['not_enrolled', 'hardware_error'],
  ['not_available', 'hardware_error'],
  ['lockout', 'lockout'],
  ['lockout_permanent', 'lockout'],
]);

/**
 * A missing code and one that isn't in the table both give 'unknown'.
 */
const mapDeviceAuthError = (code: string | undefined): BiometricFailureReason => REASONS.get(code ?? '') ?? 'unknown';

class DeviceBiometricAdapter implements BiometricAdapter {
  hasHardware = () => biometrics.hasHardware();
  isEnrolled = () => biometrics.isEnrolled();

  async getBiometricType() {
    return mapDeviceAuthType(await biometrics.sensors(), 'android');
  }

  async authenticate(message: string) {
    const answer = await biometrics.authenticate({ message, cancelLabel: 'Cancel' });
    // The literal false lets callers narrow the union on success before they read error.
    return answer.success ? answer : { success: false as const, error: mapDeviceAuthError(answer.error) };
  }
}

export const createBiometricAdapter = (): BiometricAdapter => new DeviceBiometricAdapter();
