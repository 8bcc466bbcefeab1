/*
 * Shows the numpad for the stake field that has the focus, with a toolbar that depends on what is
 * being staked. Dollars get quick amounts, credits get a line with the staked and available
 * numbers. Keys and quick amounts both go through the context's `press`, and "Done" calls its
 * `dismiss`; the panel itself holds no amount.
 */
import { trackQuickDollarAdd } from '@varantis/betslip-data/analytics';
import { Button } from '@varantis/ui/Button';
import { Body } from '@varantis/ui/Typography';
import { useValue } from '@varantis/state';
import { View } from 'react-native';
import Animated, { ReduceMotion, SlideInDown, SlideOutDown } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { availableCredits } from '../offers/rewardCredits';
import { watchBet } from './bets';
import { Numpad, QuickAddButtons } from './Numpad';
import { type NumpadTarget, useNumpadContext } from './NumpadProvider';

const QUICK_ADD_AMOUNTS = [5, 10, 25, 50, 100];

/**
 * Both numbers are read inside `useValue`, so the line follows the typing. A target whose bet is
 * gone counts as 0 staked. The polite live region lets a screen reader announce the new numbers
 * without interrupting.
 */
function CreditsLine({ target }: { target: NumpadTarget }) {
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

/** The one numpad of a slip. It is there while a stake field has its focus. */
export function BetslipNumpadPanel() {
  const numpad = useNumpadContext();
  const target = useValue(numpad.target$);
  const { bottom } = useSafeAreaInsets();
  // Has to come after the hooks, which React needs in the same order on each render. Returning
  // null unmounts the animated view, and that starts its slide out.
  if (!target) return null;
  return (
    <Animated.View
      testID="betslip-numpad"
      entering={SlideInDown.duration(250).reduceMotion(ReduceMotion.System)}
      exiting={SlideOutDown.duration(200).reduceMotion(ReduceMotion.System)}
      className="border-t border-border-subtle bg-bg-layer-one px-sm pt-xs"
      style={{ paddingBottom: bottom + 8 }}
    >
      <Numpad
        onInput={numpad.press}
        hasPeriod={!target.isCredits}
        toolbar={
          <View className="h-11 flex-row items-center gap-xs">
            {target.isCredits ? (
              <CreditsLine target={target} />
            ) : (
              <QuickAddButtons
                amounts={QUICK_ADD_AMOUNTS}
                onPress={(value) => {
                  // Tracked here because `press` is told only the kind of input and its value, not
                  // that the tap came from this panel rather than from a quick bet.
                  trackQuickDollarAdd({ amount: value, isFromQuickBet: false });
                  numpad.press({ type: 'dollar', value });
                }}
              />
            )}
            <Button text="Done" size="sm" type="minimal" className="self-center" onPress={numpad.dismiss} />
          </View>
        }
      />
    </Animated.View>
  );
}
