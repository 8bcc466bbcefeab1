/*
 * Offers the biometric login as a row of icon, label and toggle. The row itself stores nothing:
 * the setting comes in as enabled, and a flip goes out through onEnabledChange.
 */
import { Body } from '@varantis/ui/Body';
import { Icon } from '@varantis/ui/Icon';
import { cx } from '@varantis/ui/styling';
import { Toggle } from '@varantis/ui/Toggle';
import { View } from 'react-native';
import { getBiometricIcon, getBiometricLabel } from '../../biometrics/biometricLabels';
import type { BiometricType } from '../../biometrics/biometricTypes';

interface LoginFaceIdRowProps {
  className?: string;
  enabled: boolean;
  /**
   * Gets a real boolean: a toggle event without a selected value counts as off.
   */
  onEnabledChange: (isOn: boolean) => void;
  biometricType: BiometricType | null;
}

export function LoginFaceIdRow({ className, enabled, onEnabledChange, biometricType }: LoginFaceIdRowProps) {
  // Shown beside the icon and spoken as the toggle's label, so that both say the same. The type
  // may still be null here, and the label helper has to find words for that too.
  const text = `Log in with ${getBiometricLabel(biometricType)}`;
  return (
    <View className={cx('min-h-11 w-full flex-row items-center justify-between gap-3', className)}>
      <View className="shrink flex-row items-center gap-2">
        <Icon name={getBiometricIcon(biometricType, 'android')} size="sm" color="fg-default" decorative />
        <Body size="md">{text}</Body>
      </View>
      <View className="min-h-11 min-w-11 items-end justify-center">
        <Toggle
          type="primary"
          size="lg"
          accessibilityLabel={text}
          selected={enabled}
          disableToggleOnSelected
          onToggle={({ selected }) => onEnabledChange(Boolean(selected))}
        />
      </View>
    </View>
  );
}
