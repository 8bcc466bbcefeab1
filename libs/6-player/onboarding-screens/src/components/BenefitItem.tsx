/*
 * Draws one benefit as a round icon badge with a label beside it. The icon's name and rotation
 * pass straight through to RoundBadge, while its color falls back to gold here.
 */
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';
import { RoundBadge } from './RoundBadge';

interface BenefitItemProps {
  iconName: string;
  label: string;
  /** The row stands on a dark picture, whatever the theme. */
  isDark?: boolean;
  iconRotation?: number;
  iconColor?: string;
}

export const BenefitItem = ({ label, isDark, iconColor = '#C5A459', ...icon }: BenefitItemProps) => (
  <View className="flex-row items-center gap-sm">
    <RoundBadge {...icon} iconColor={iconColor} iconSize={25} />
    <Body size="lg" color={isDark ? 'fg-global-white' : undefined} className="shrink">
      {label}
    </Body>
  </View>
);
