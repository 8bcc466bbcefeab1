import { useEffect } from 'react';
import { View } from 'react-native';
import { Numpad, QuickAddButtons } from '../numpad/Numpad';
import { useNumpadContext } from '../numpad/NumpadProvider';
import { StraightsCard } from '../straights/StraightsCard';
import { trackQuickDollarAdd } from '@varantis/betslip-data/analytics';

const QUICK_AMOUNTS = [5, 10, 50];

/** The only selection with its stake. The numpad stands open: nothing else is typed here. */
export function DrawerBody({ selectionId, isOpen }: { selectionId: string; isOpen: boolean }) {
  const numpad = useNumpadContext();
  useEffect(() => {
    if (!isOpen) return undefined;
    numpad.focus({ betType: 'straight', id: selectionId, field: 'wager' });
    return numpad.dismiss;
  }, [isOpen, numpad, selectionId]);
  return (
    <View className="gap-sm px-sm pb-xs">
      <StraightsCard selectionId={selectionId} />
      <Numpad
        onInput={numpad.press}
        toolbar={
          <QuickAddButtons
            amounts={QUICK_AMOUNTS}
            onPress={(value) => {
              trackQuickDollarAdd({ amount: value, isFromQuickBet: true });
              numpad.press({ type: 'dollar', value });
            }}
          />
        }
      />
    </View>
  );
}
