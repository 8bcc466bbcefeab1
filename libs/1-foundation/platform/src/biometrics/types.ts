export type BiometricSensor = 'fingerprint' | 'face' | 'iris';

/** `error` is the device's own code ("user_cancel", "lockout" …). */
export type BiometricAnswer = { success: true } | { success: false; error?: string };

interface BiometricPrompt {
  message: string;
  cancelLabel: string;
}

/** The device's check of a fingerprint, a face or an iris. */
export interface DeviceBiometrics {
  hasHardware(): Promise<boolean>;
  isEnrolled(): Promise<boolean>;
  sensors(): Promise<BiometricSensor[]>;
  /** Shows the system's prompt. The device's own code may take the place of the sensor. */
  authenticate(prompt: BiometricPrompt): Promise<BiometricAnswer>;
}
