/*
 * Offers to stake Reward Credits on a bet, showing credits together with their worth in the slip's
 * currency. It keeps no state: the parent passes the numbers and decides what a press does.
 */
import { getSlipSymbol } from '@varantis/betslip-data/store';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';

/**
 * A hundred credits make one unit of currency: 1250 reads "1,250 ($12.50)" where the symbol is
 * "$". The two minimum digits keep 500 at "5.00" instead of "5".
 */
export const creditsText = (credits: number): string =>
  `${credits.toLocaleString('en-US')} (${getSlipSymbol()}${(credits / 100).toLocaleString('en-US', { minimumFractionDigits: 2 })})`;

interface BetWithRewardCreditsButtonProps {
  /** Whole credits, a hundred to the dollar. */
  available: number;
  /** On this bet. */
  staked: number;
  onPress: () => void;
}

/**
 * Once something is staked, that amount takes the place of the available one; at 0 the available
 * credits show.
 */
export function BetWithRewardCreditsButton({ available, staked, onPress }: BetWithRewardCreditsButtonProps) {
  return (
    <Pressable
      role="button"
      testID="betslip-bwc-button"
      aria-label="Bet with Reward Credits"
      className="min-h-14 flex-row items-center gap-sm rounded-md border border-border-moderate px-sm active:opacity-60"
      onPress={onPress}
    >
      <Icon name="icon_ui_coins" size="md" color="fg-primary" decorative />
      <View className="min-w-0 flex-1">
        <Body size="md-bold">Bet with Reward Credits</Body>
        <Body size="sm" color="fg-moderate" className="tabular-nums">
          {staked > 0 ? `${creditsText(staked)} on this bet` : `${creditsText(available)} available`}
        </Body>
      </View>
      <Icon name="icon_ui_chevron_right" size="sm" color="fg-moderate" decorative />
    </Pressable>
  );
}
