/*
 * Fills the line above the numpad's keys according to the current target. For dollars it offers
 * quick amounts, which go through the same `press` as the keys; for credits it shows the stake and
 * what is available instead. It must stand inside a `NumpadProvider`, as its context hook throws
 * without one.
 */
import { trackQuickDollarAdd } from '@varantis/betslip-data/analytics';
import { useValue } from '@varantis/state';
import { Button } from '@varantis/ui/Button';
import { Body } from '@varantis/ui/Typography';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { availableCredits } from '../offers/rewardCredits';
import { watchBet } from './bets';
import { QuickAddButtons } from './Numpad';
import { type NumpadTarget, useNumpadContext } from './NumpadProvider';

function CreditsLine({ target }: { target: NumpadTarget }) {
  // A bet that has left the slip reads as 0 staked for the moment until the target is cleared.
  const staked = useValue(() => watchBet(target)?.rewardCreditsStakePerLine ?? 0);
  const available = useValue(() => availableCredits(target));
  return (
    <View className="min-w-0 flex-1" accessible accessibilityLiveRegion="polite">
      <Body size="sm-bold" numberOfLines={1} className="tabular-nums">
        {`${staked.toLocaleString('en-US')} Reward Credits`}
      </Body>
      <Body size="xs" color="fg-moderate" numberOfLines={1} className="tabular-nums">
        {`${available.toLocaleString('en-US')} available`}
      </Body>
    </View>
  );
}

interface NumpadToolbarProps {
  amounts: readonly number[];
  /** Its numpad stays open, so there is only a way back from credits to dollars, while none are staked. */
  isQuickBet: boolean;
  disabled?: boolean;
  /** Stands after the quick amounts. */
  children?: ReactNode;
}

/** Above the keys: the quick amounts, or how many credits are staked. */
export function NumpadToolbar({ amounts, isQuickBet, disabled, children }: NumpadToolbarProps) {
  const numpad = useNumpadContext();
  const target = useValue(numpad.activeTarget$);
  // On the slip the button is always there. In a quick bet with credits as the target, 250 staked
  // hides it and 0 brings it back; with dollars it is absent.
  const hasDone = useValue(
    () => !isQuickBet || (target?.isCredits === true && !watchBet(target)?.rewardCreditsStakePerLine),
  );
  return (
    <View className="h-11 flex-row items-center gap-xs">
      {target?.isCredits ? (
        <CreditsLine target={target} />
      ) : (
        <QuickAddButtons
          amounts={amounts}
          disabled={disabled}
          onPress={(value) => {
            trackQuickDollarAdd({ amount: value, isFromQuickBet: isQuickBet });
            // The target is read at the press and not taken from this render, so the amount goes
            // to the field that is active now.
            numpad.press({ type: 'dollar', value });
          }}
        />
      )}
      {target?.isCredits ? null : children}
      {hasDone && <Button text="Done" size="sm" type="minimal" className="self-center" onPress={numpad.dismiss} />}
    </View>
  );
}
