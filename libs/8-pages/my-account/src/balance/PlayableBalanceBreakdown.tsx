/*
 * Splits the cash balance into what can be withdrawn and what is tied to promotions, one row each.
 * It only displays: both amounts arrive worked out, in cents.
 */
import { formatDollarDisplay } from '@varantis/core-jurisdiction';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';

interface PlayableBalanceBreakdownProps {
  /**
   * Undefined until the breakdown has been read, or if that fails; the row stays and shows a dash.
   */
  withdrawableFundsInCents?: number;
  fundsTiedToPromotionsInCents?: number;
}

/**
 * The dash replaces an empty text from the formatter, which ?? would let through. `accessible`
 * makes label and amount one element for a screen reader.
 */
const Row = ({ label, cents }: { label: string; cents?: number }) => (
  <View accessible className="flex-row items-center justify-between gap-md">
    <Body size="sm" className="flex-1">
      {label}
    </Body>
    <Body size="sm-bold">{formatDollarDisplay(cents) || '–'}</Body>
  </View>
);

export const PlayableBalanceBreakdown = (props: PlayableBalanceBreakdownProps) => (
  <View className="gap-xs rounded-lg border border-fg-minimal bg-bg-layer-one p-md">
    <Body size="lg-bold" role="heading" aria-level={2}>
      Cash Balance Breakdown
    </Body>
    <Row label="Total withdrawable funds" cents={props.withdrawableFundsInCents} />
    <Row label="Deposit(s) locked up in promotions" cents={props.fundsTiedToPromotionsInCents} />
  </View>
);
