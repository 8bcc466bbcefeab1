/*
 * Slides the shared numpad in while a field is its target and out once there is none. Keys go
 * straight to the provider's `press`, which looks up the target itself, so this panel only decides
 * what is shown: no period for credits, and the toolbar above the keys.
 */
import { useValue } from '@varantis/state';
import Animated, { ReduceMotion, SlideInDown, SlideOutDown } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Numpad } from './Numpad';
import { useNumpadContext } from './NumpadProvider';
import { NumpadToolbar } from './NumpadToolbar';

const QUICK_ADD_AMOUNTS = [5, 10, 25, 50, 100];

/** The one numpad of a slip. It is there while a stake field has its focus. */
export function BetslipNumpadPanel() {
  const numpad = useNumpadContext();
  const target = useValue(numpad.activeTarget$);
  const { bottom } = useSafeAreaInsets();
  // Stands below all the hooks, since React needs the same ones called on every render.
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
        toolbar={<NumpadToolbar amounts={QUICK_ADD_AMOUNTS} isQuickBet={false} />}
      />
    </Animated.View>
  );
}
