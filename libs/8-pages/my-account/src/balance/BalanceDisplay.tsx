/*
 * Shows one amount under its icon and label, or a spinner in the same space while the amount is
 * unknown. The caller decides which, and whatever it passes as children appears only with the
 * amount.
 */
import { formatDollarDisplay } from '@varantis/core-jurisdiction';
import { Icon } from '@varantis/ui/Icon';
import { Loading } from '@varantis/ui/Loading';
import { Body, Display } from '@varantis/ui/Typography';
import type { ReactNode } from 'react';
import { View } from 'react-native';

interface BalanceDisplayProps {
  shouldShowLoading: boolean;
  iconName: string;
  label: string;
  /**
   * Null goes to the formatter as it is. The account header sets `shouldShowLoading` exactly when
   * its cash amount is null, so there the spinner stands in its place.
   */
  amountInCents: number | null;
  /** Beside the amount. */
  children?: ReactNode;
}

const AMOUNT = { fontSize: 28, lineHeight: 32 };

export function BalanceDisplay({ shouldShowLoading, iconName, label, amountInCents, children }: BalanceDisplayProps) {
  return (
    // The height of the loaded state, so that nothing below moves.
    <View className="min-h-[112px] items-center justify-center">
      {shouldShowLoading ? (
        <Loading size="lg" accessibilityLabel="Loading balance" />
      ) : (
        <>
          <Icon name={iconName} size="xl" color="fg-primary" decorative />
          <Body size="lg">{label}</Body>
          <View className="flex-row items-center gap-2xs">
            <Display size="xl-bold" style={AMOUNT}>
              {formatDollarDisplay(amountInCents)}
            </Display>
            {children}
          </View>
        </>
      )}
    </View>
  );
}
