import { useValue } from '@varantis/state';
import { useEffect } from 'react';
import { View } from 'react-native';
import { isPaidByFreebet, watchBet } from '../numpad/bets';
import { Numpad } from '../numpad/Numpad';
import { useNumpadContext } from '../numpad/NumpadProvider';
import { NumpadToolbar } from '../numpad/NumpadToolbar';
import { StraightsCard } from '../straights/StraightsCard';
import { ParlayUpsell } from '../upsell/ParlayUpsell';
import { BetslipWelcomeOffer } from '../welcomeOffer/BetslipWelcomeOffer';

const QUICK_AMOUNTS = [5, 10, 50];

/** The only selection with its stake. The numpad stands open: nothing else is typed here. */
export function DrawerBody({ selectionId, isOpen }: { selectionId: string; isOpen: boolean }) {
  const numpad = useNumpadContext();
  const target = useValue(numpad.target$);
  const canType = useValue(() => {
    const bet = watchBet({ betType: 'straight', id: selectionId });
    return bet !== undefined && !isPaidByFreebet(bet);
  });
  useEffect(() => (isOpen ? numpad.dismiss : undefined), [isOpen, numpad, selectionId]);
  // Also after a bonus was chosen, which ends the entry: the keys in sight have to reach the stake.
  const isIdle = !target;
  useEffect(() => {
    if (isOpen && isIdle && canType) numpad.focus({ betType: 'straight', id: selectionId, field: 'wager' });
  }, [isOpen, isIdle, canType, numpad, selectionId]);
  return (
    <View className="gap-sm px-sm pb-xs">
      <BetslipWelcomeOffer />
      <StraightsCard selectionId={selectionId} />
      <Numpad
        onInput={numpad.press}
        hasPeriod={!target?.isCredits}
        toolbar={
          <NumpadToolbar amounts={QUICK_AMOUNTS} isQuickBet>
            {isOpen ? <ParlayUpsell isPill /> : null}
          </NumpadToolbar>
        }
      />
    </View>
  );
}
