/*
 * Renders the row of the offers sheet that leads to staking Reward Credits, and the text that puts
 * credits and their dollar value side by side. The row holds no state: it shows the credits on the
 * bet once there are some, and until then those available. RewardCreditsModal uses the same text.
 */
import { rcToDollars } from '@varantis/betslip-data/bonuses';
import { getSlipSymbol } from '@varantis/betslip-data/store';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';
import { VarantisRewardsPlacard } from './VarantisRewardsPlacard';

/** "1,234 available ($12.34)" */
export const creditsText = (credits: number, what: string): string => {
  // Two decimals at least, or 1250 credits would read as "$12.5" instead of "$12.50".
  const dollars = rcToDollars(credits).toLocaleString('en-US', { minimumFractionDigits: 2 });
  return `${credits.toLocaleString('en-US')} ${what} (${getSlipSymbol()}${dollars})`;
};

interface BetWithRewardCreditsButtonProps {
  /** Whole credits, a hundred to the dollar. */
  available: number;
  /** On this bet. */
  staked: number;
  /**
   * Only reports the press: the sheet decides whether a question has to come before the credits
   * are typed.
   */
  onPress: () => void;
}

export function BetWithRewardCreditsButton({ available, staked, onPress }: BetWithRewardCreditsButtonProps) {
  return (
    <Pressable
      role="button"
      testID="betslip-bwc-button"
      aria-label="Bet with Reward Credits"
      className="min-h-14 flex-row items-center gap-sm rounded-md border border-border-moderate px-sm active:opacity-60"
      onPress={onPress}
    >
      <View className="size-10 items-center justify-center">
        <VarantisRewardsPlacard size={40} />
      </View>
      <View className="min-w-0 flex-1">
        <Body size="md-bold">Bet with Reward Credits</Body>
        <Body size="sm" color="fg-moderate" className="tabular-nums">
          {staked > 0 ? creditsText(staked, 'on this bet') : creditsText(available, 'available')}
        </Body>
      </View>
      <Icon name="icon_ui_chevron_right" size="sm" color="fg-moderate" decorative />
    </Pressable>
  );
}
