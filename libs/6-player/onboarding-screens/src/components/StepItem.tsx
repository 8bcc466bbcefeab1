/*
 * Draws one task as a round icon badge beside its text. Without an icon name the badge stays as an
 * empty ring, so the texts of several rows still line up.
 */
import { Body } from '@varantis/ui/Typography';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { RoundBadge } from './RoundBadge';

interface StepItemProps {
  iconName?: string;
  iconColor?: string;
  children: ReactNode;
}

/** One thing to do, in a row of several. */
export const StepItem = ({ iconName, iconColor, children }: StepItemProps) => (
  <View className="flex-row items-center gap-sm">
    <RoundBadge iconName={iconName} iconColor={iconColor} iconSize={24} />
    <Body size="lg" className="shrink">
      {children}
    </Body>
  </View>
);
