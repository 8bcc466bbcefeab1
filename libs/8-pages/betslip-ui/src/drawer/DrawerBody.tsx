import { removeSelection } from '@varantis/betslip-data';
import type { StraightModel } from '@varantis/betslip-data/store';
import { useValue } from '@varantis/state';
import { useDrawerSpace } from '@varantis/ui/Drawer';
import { cx } from '@varantis/ui/styling';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { isPaidByFreebet, useStraight, watchBet } from '../numpad/bets';
import { Numpad } from '../numpad/Numpad';
import { useNumpadContext } from '../numpad/NumpadProvider';
import { NumpadToolbar } from '../numpad/NumpadToolbar';
import { SwipeToRemove } from '../selection/SwipeToRemove';
import { StraightHead, StraightStake } from '../straights/StraightsCard';
import { ParlayUpsell } from '../upsell/ParlayUpsell';
import { BetslipWelcomeOffer } from '../welcomeOffer/BetslipWelcomeOffer';

const QUICK_AMOUNTS = [5, 10, 50];
/** The welcome offer's banner with the gap below it. */
const OFFER_HEIGHT = 66;

const OnlySelection = ({ straight }: { straight: StraightModel }) => (
  <SwipeToRemove onRemove={() => removeSelection(straight.selectionId)}>
    <View className={cx('p-2xs', straight.isSuspended && 'bg-status-negative-minimal')}>
      <StraightHead straight={straight} />
    </View>
  </SwipeToRemove>
);

/** The only selection. Where the screen is too low for the welcome offer as well, the full betslip has it. */
export function DrawerBody({ selectionId }: { selectionId: string }) {
  const space = useDrawerSpace();
  const [height, setHeight] = useState(0);
  const straight = useStraight(selectionId);
  if (!straight) return null;
  return (
    <View className="gap-sm px-sm">
      {height + OFFER_HEIGHT <= space ? <BetslipWelcomeOffer /> : null}
      <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
        <OnlySelection straight={straight} />
      </View>
    </View>
  );
}

interface QuickBetStakeProps {
  selectionId: string;
  isOpen: boolean;
  /** The window is too low for the keys under the bet: they stand beside it, and the selection comes along. */
  isFlat?: boolean;
}

/**
 * The selection's stake. The numpad stands open: nothing else is typed here. Both are always in sight, whatever
 * else the quick bet has to say.
 */
export function QuickBetStake({ selectionId, isOpen, isFlat = false }: QuickBetStakeProps) {
  const numpad = useNumpadContext();
  const target = useValue(numpad.activeTarget$);
  const straight = useStraight(selectionId);
  const canType = useValue(() => {
    const bet = watchBet({ betType: 'straight', id: selectionId });
    return bet !== undefined && !isPaidByFreebet(bet);
  });
  useEffect(() => (isOpen ? numpad.dismiss : undefined), [isOpen, numpad, selectionId]);
  // Also after a bonus was chosen, which ends the entry: the keys in sight have to reach the stake.
  const isIdle = !target;
  useEffect(() => {
    if (isOpen && isIdle && canType) numpad.onInputFocus({ betType: 'straight', id: selectionId, field: 'wager' });
  }, [isOpen, isIdle, canType, numpad, selectionId]);
  if (!straight) return null;
  return (
    <View className={cx('gap-xs px-sm pb-xs', isFlat && 'flex-row')}>
      <View className={cx('gap-xs', isFlat ? 'min-w-0 flex-1 pt-0.5' : 'px-2xs')}>
        <StraightStake straight={straight} />
        {/* In the lowest windows what stands last has to be scrolled to, and nobody may type a stake unseen. */}
        {isFlat ? <OnlySelection straight={straight} /> : null}
      </View>
      <View className={isFlat ? 'min-w-0 flex-1 pt-0.5' : ''}>
        <Numpad
          onInput={numpad.press}
          hasPeriod={!target?.isCredits}
          disabled={!canType}
          isBesideBet={isFlat}
          toolbar={
            <NumpadToolbar amounts={QUICK_AMOUNTS} isQuickBet disabled={!canType}>
              {isOpen ? <ParlayUpsell isPill /> : null}
            </NumpadToolbar>
          }
        />
      </View>
    </View>
  );
}
