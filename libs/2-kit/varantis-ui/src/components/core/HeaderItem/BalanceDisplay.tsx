/*
 * Shows the player's balance with an animated number, and the reward credits below it when they
 * are known. Both amounts may be plain values or observables. The balance is read here only to
 * decide whether to render; the number itself receives the original prop.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { type ObservableProp, useObservableProp } from '../../../hooks/useObservableProp';
import { resolveRawColor } from '../../../theme/resolveRawColor';
import { themeInMode } from '../../../theme/themeKeys';
import { useVUITheme } from '../../../theme/useVUITheme';
import { AnimatedNumber } from '../AnimatedNumber/AnimatedNumber';
import { Body } from '../Typography/Typography';

/**
 * Null and undefined both mean "not known yet"; zero is a real amount.
 */
type Amount = ObservableProp<number | null | undefined>;

interface BalanceDisplayProps {
  /** Dollars, not cents. */
  balance?: Amount;
  /** Writes "C$" in place of "$". */
  isCanadian?: boolean;
  /**
   * Written with grouping and no currency sign: 12000 reads "12,000 Reward Credits". When unknown,
   * only this line is left out.
   */
  rewardCredits?: Amount;
  /**
   * Leaving it out animates the number; only an explicit false stops that.
   */
  animateBalance?: boolean;
  balanceDividerClass?: string;
  balanceGroupClass?: string;
  testID?: string;
}

/** The wide header's balance; nothing at all, divider included, while none is known. */
export const BalanceDisplay = memo(function BalanceDisplay(props: BalanceDisplayProps) {
  const balance = useObservableProp(props.balance);
  const rewardCredits = useObservableProp(props.rewardCredits);
  // The header is dark in either mode, so the token is taken from the dark one.
  const creditsColor = resolveRawColor('fg-moderate', 'fg-moderate', themeInMode(useVUITheme().theme, 'dark'));
  // This return must stay below the hooks, which have to run in the same order on each render. A
  // truthiness test would hide a balance of 0.
  if (balance === null || balance === undefined) return null;
  return (
    <View className="flex-row items-center justify-between gap-sm">
      <View className={props.balanceDividerClass} />
      <View className={props.balanceGroupClass} testID={props.testID}>
        <AnimatedNumber
          value={props.balance}
          format={props.isCanadian ? 'canadianCurrency' : 'currency'}
          duration={300}
          animated={props.animateBalance !== false}
          variant="heading"
          size="xl-bold"
          color="fg-global-white"
          upColor="#34D399"
        />
        {rewardCredits !== null && rewardCredits !== undefined && (
          <Body size="sm" color={creditsColor}>
            {`${rewardCredits.toLocaleString('en-US')} Reward Credits`}
          </Body>
        )}
      </View>
    </View>
  );
});
