/*
 * Puts a bold text and its control on one line; the text takes the width the control leaves.
 */
import { Body } from '@varantis/ui/Body';
import type { ReactNode } from 'react';
import { View } from 'react-native';

export const ToggleRow = ({ text, children }: { text: string; children: ReactNode }) => (
  <View className="w-full flex-row items-center justify-between gap-sm">
    <Body size="md-bold" className="flex-1">
      {text}
    </Body>
    {children}
  </View>
);
