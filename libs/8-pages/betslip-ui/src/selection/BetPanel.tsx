import type { ReactNode } from 'react';
import { View } from 'react-native';
import { ClearBetSlipButton } from './ClearBetSlipButton';
import { SlipNews } from './SlipNews';

/** The cards of one segment. */
export const BetPanel = ({ children }: { children: ReactNode }) => (
  <View className="gap-xs">
    <SlipNews />
    {children}
    <ClearBetSlipButton />
  </View>
);
