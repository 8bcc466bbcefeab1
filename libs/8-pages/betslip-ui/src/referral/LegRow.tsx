/*
 * Lays out one leg as three short lines: selection with odds, market with line, and event. A
 * changed leg gets a coloured edge, background and odds, all driven by the same flag.
 */
import type { ReferralLegSummary } from '@varantis/betslip-data/referral';
import { cx } from '@varantis/ui/styling';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';

/** A leg of a trader's offer. One that differs from what the player asked for stands out. */
export function LegRow({ leg }: { leg: ReferralLegSummary }) {
  // An empty selection name lets the market name take the title, and it then appears again below.
  // With line '-3.5' the second row reads "Spread (-3.5)"; an empty line drops the brackets.
  const { selectionName, marketName, eventName, line, odds, isChanged } = leg;
  return (
    <View
      role="listitem"
      className={cx('px-sm py-xs', isChanged && 'border-l-[3px] border-status-alert bg-status-alert-minimal')}
    >
      <View className="flex-row items-baseline gap-sm">
        <Body size="sm-bold" numberOfLines={1} className="min-w-0 flex-1">
          {selectionName || marketName}
        </Body>
        <Body size="sm-bold" color={isChanged ? 'status-alert-strong' : undefined} className="tabular-nums">
          {odds}
        </Body>
      </View>
      <Body size="xs" color="fg-moderate" numberOfLines={1}>
        {line ? `${marketName} (${line})` : marketName}
      </Body>
      <Body size="xs" color="fg-moderate" numberOfLines={1}>
        {eventName}
      </Body>
    </View>
  );
}
