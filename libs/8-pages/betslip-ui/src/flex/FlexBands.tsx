/*
 * Shows a chip for each payout band of a flex parlay, with the band's description and what it pays
 * at the current stake. The band's price is normalized, turned into a payout and then written in
 * the given currency. Without bands, or when a skeleton is asked for, three faded empty chips take
 * their place, hidden from screen readers.
 */
import { calculateBandPayout } from '@varantis/betslip-data';
import { centsToCurrencyString, type Currency, dollarsToPennies } from '@varantis/betslip-data/math';
import type { FlexState } from '@varantis/betslip-data/store';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';
import { normalizePrice } from '@varantis/ui/sbk/Odds';

interface FlexBandsProps {
  bands: FlexState['bands'];
  wagerCents: number;
  currency: Currency;
  /** Its stake is not paid back. */
  isBonusBet?: boolean;
  showSkeleton?: boolean;
}

/**
 * Shared by the empty and the filled chips, so the row keeps its height when the payouts arrive.
 */
const CHIP = 'h-11 min-w-0 flex-1 items-center justify-center rounded-md bg-bg-layer-two px-2xs';

/** What a flex parlay pays for so many winning picks. */
export function FlexBands({ bands, wagerCents, currency, isBonusBet = false, showSkeleton }: FlexBandsProps) {
  if (showSkeleton || bands.length === 0) {
    return (
      <View className="flex-row gap-2xs opacity-50" aria-hidden>
        {[0, 1, 2].map((chip) => (
          <View key={chip} className={CHIP} />
        ))}
      </View>
    );
  }
  return (
    <View className="flex-row gap-2xs">
      {bands.map((band, index) => {
        // Where a band has no description, the key below falls back to its index.
        const bandDescription = band.bandDescription ?? '';
        // The stake goes in as cents but the payout comes back in dollars: 12.5 becomes 1250
        // before it is formatted.
        const payout = dollarsToPennies(
          calculateBandPayout({ price: normalizePrice(band.price) }, wagerCents, isBonusBet),
        );
        const amount = centsToCurrencyString(payout, currency);
        return (
          <View
            key={bandDescription || index}
            testID={`betslip-flex-payout-${index}`}
            accessible
            role="group"
            aria-label={`${bandDescription} pays ${amount}`}
            className={CHIP}
          >
            <Body size="xs" color="fg-moderate" numberOfLines={1}>{`${bandDescription}:`}</Body>
            <Body size="sm-bold" numberOfLines={1} className="tabular-nums">
              {amount}
            </Body>
          </View>
        );
      })}
    </View>
  );
}
