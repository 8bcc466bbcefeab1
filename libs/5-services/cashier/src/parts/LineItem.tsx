/*
 * Lays out a label with its value, either stacked or in one row, and provides a thin line to
 * separate entries.
 */
import { Body } from '@varantis/ui/Body';
import type { ReactNode } from 'react';
import { View } from 'react-native';

interface LineItemProps {
  label: ReactNode;
  value: ReactNode;
}

export function LineItem({ label, value }: LineItemProps) {
  return (
    <View className="gap-2xs">
      <Body size="md-bold" color="fg-subtle">
        {label}
      </Body>
      <Body size="md">{value}</Body>
    </View>
  );
}

/**
 * The value may shrink, so a long one wraps against the right edge instead of pushing out of the
 * row.
 */
export function HorizontalLineItem({ label, value }: LineItemProps) {
  return (
    <View className="flex-row justify-between gap-sm">
      <Body size="md-bold" color="fg-subtle">
        {label}
      </Body>
      <Body size="md" className="shrink text-right">
        {value}
      </Body>
    </View>
  );
}

export const Divider = () => <View className="h-px w-full bg-fg-minimal" />;
