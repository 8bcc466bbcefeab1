/*
 * Turns a biometric type into its label and icon name, with neutral ones when the type is null.
 */
import type { BiometricType } from './biometricTypes';

const LABELS: Record<BiometricType, string> = { face: 'Face ID', fingerprint: 'Fingerprint', iris: 'Iris' };
const ICONS: Partial<Record<BiometricType, string>> = { face: 'face_id', fingerprint: 'touch_id' };

export const getBiometricLabel = (type: BiometricType | null): string => (type ? LABELS[type] : 'Biometrics');

export function getBiometricIcon(type: BiometricType | null, platform: string): string {
  // Iris has no icon and falls back to the person. Face on 'android' gives
  // 'icon_ui_android_face_id'; any other platform gets the 'ios' variant.
  const icon = type ? ICONS[type] : undefined;
  return icon ? `icon_ui_${platform === 'android' ? 'android' : 'ios'}_${icon}` : 'icon_ui_person';
}
