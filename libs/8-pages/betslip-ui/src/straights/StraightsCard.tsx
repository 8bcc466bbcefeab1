/*
 * Draws one straight bet as a card that can be swiped away: the head with selection, price and
 * offers, then the stake fields and the error. The card looks its bet up by id and hands the whole
 * model to both halves, which keep no state of their own. The remove button and the swipe end in
 * the same call to the store's removal.
 */
import { removeSelection } from '@varantis/betslip-data';
import { deriveBonusEligibility } from '@varantis/betslip-data/bonuses';
import type { StraightModel } from '@varantis/betslip-data/store';
import { cx } from '@varantis/ui/styling';
import { View } from 'react-native';
import { isPlainCashBet, useStraight } from '../numpad/bets';
import { StandardInputRow } from '../numpad/StandardInputRow';
import { boostFields } from '../numpad/boostFields';
import { OffersButton } from '../offers/OffersButton';
import { ErrorMessage } from '../selection/BetErrors';
import { EventLine } from '../selection/EventLine';
import { selectionText } from '../selection/lineText';
import { PriceColumn } from '../selection/PriceColumn';
import { RemoveButton } from '../selection/RemoveButton';
import { SelectionLines } from '../selection/SelectionLines';
import { SwipeToRemove } from '../selection/SwipeToRemove';

/** What is bet on, at which price, and what may be applied to the bet. */
export function StraightHead({ straight }: { straight: StraightModel }) {
  const { selectionId, isSuspended, bettable } = straight;
  const name = selectionText(straight);
  // The remove button turns urgent for a suspended bet too, while the stake fields below stay open
  // for one. The two conditions differ on purpose and shouldn't be merged.
  return (
    <View className="flex-row gap-xs">
      <RemoveButton name={name} isUrgent={isSuspended || !bettable} onPress={() => removeSelection(selectionId)} />
      <View className="min-w-0 flex-1">
        <View className="flex-row gap-xs">
          <SelectionLines straight={straight} />
          <View className="min-w-18 items-end">
            <PriceColumn
              id={selectionId}
              odds={straight.odds}
              isSuspended={isSuspended}
              cashoutEligible={straight.cashoutEligible}
              losesCashout={!isPlainCashBet(straight)}
            />
          </View>
        </View>
        <EventLine {...straight}>
          <View className="min-h-5 min-w-18 items-end">
            <OffersButton betRef={{ betType: 'straight', id: selectionId }} bet={straight} betName={name} />
          </View>
        </EventLine>
      </View>
    </View>
  );
}

export function StraightStake({ straight }: { straight: StraightModel }) {
  const { selectionId, isSuspended, bettable } = straight;
  // A locked wager closes both fields, a locked win only To Win.
  const { isWagerLocked, isWinLocked } = deriveBonusEligibility(straight, 0, 'straight');
  // A suspension often lasts seconds: the amounts stay open to the player through it.
  const isClosed = !bettable && !isSuspended;
  // With bettable false and isSuspended true, isClosed is false and typing goes on; with both
  // false it is true and both fields close. The boost fields are spread last, so a key they share
  // with the entries above them wins. The error text is passed on only while hasError is set, so a
  // message left in the model stays hidden.
  return (
    <>
      <StandardInputRow
        bet={{ betType: 'straight', id: selectionId }}
        betName={selectionText(straight)}
        wager={{ value: straight.userEnteredWagerString, disabled: isClosed || isWagerLocked }}
        toWin={{
          value: straight.userEnteredWinString,
          disabled: isClosed || isWagerLocked || isWinLocked,
          ...boostFields(straight),
        }}
      />
      <ErrorMessage message={straight.hasError ? straight.errorMessage : undefined} />
    </>
  );
}

/** One selection with its stake. For one render after a removal there may be no selection any more. */
export function StraightsCard({ selectionId }: { selectionId: string }) {
  const straight = useStraight(selectionId);
  if (!straight) return null;
  // The row stays slid out after a swipe, so onRemove has to take the selection out of the store;
  // otherwise an empty gap would remain in the list.
  return (
    <SwipeToRemove onRemove={() => removeSelection(selectionId)}>
      <View className={cx('gap-xs p-sm', straight.isSuspended ? 'bg-status-negative-minimal' : 'bg-bg-layer-one')}>
        <StraightHead straight={straight} />
        <StraightStake straight={straight} />
      </View>
    </SwipeToRemove>
  );
}
