/*
 * Shows a single-selection bet with its line, market, event, price, offers, amount fields and
 * error, all inside a swipe-to-remove wrapper. The outer component looks the bet up by id and
 * mounts the inner card only when it exists. The card derives its display flags from that model
 * and sends changes to the slip by selection id.
 */
import { removeSelection, resetAltLine } from '@varantis/betslip-data';
import { deriveBonusEligibility } from '@varantis/betslip-data/bonuses';
import type { StraightModel } from '@varantis/betslip-data/store';
import { cx } from '@varantis/ui/styling';
import { View } from 'react-native';
import { BuyableLine } from '../buyingPoints/BuyableLine';
import { useStraight } from '../numpad/bets';
import { StandardInputRow } from '../numpad/StandardInputRow';
import { boostFields } from '../numpad/boostFields';
import { OffersButton } from '../offers/OffersButton';
import { ErrorMessage } from '../selection/BetErrors';
import { EventLine } from '../selection/EventLine';
import { selectionText } from '../selection/lineText';
import { MarketLine } from '../selection/MarketLine';
import { PriceColumn } from '../selection/PriceColumn';
import { RemoveButton } from '../selection/RemoveButton';
import { SwipeToRemove } from '../selection/SwipeToRemove';

function Card({ straight }: { straight: StraightModel }) {
  // `requestedLine` is compared with null further down, not tested for truth, so a requested line
  // of 0 still makes the market line show `line` as the main line.
  const { selectionId, isSuspended, bettable, selectionType, requestedLine } = straight;
  // The same reference goes to the offers button and the input row, so both address this bet.
  const betRef = { betType: 'straight', id: selectionId } as const;
  const name = selectionText(straight);
  // The two locks differ in reach: a wager lock disables both amounts, a win lock only the amount
  // to win.
  const { isWagerLocked, isWinLocked } = deriveBonusEligibility(straight, 0, 'straight');
  // A suspension often lasts seconds: the amounts stay open to the player through it.
  const isClosed = !bettable && !isSuspended;
  // Shared by the swipe and the button, so both ways of removing do the same.
  const remove = () => removeSelection(selectionId);
  // A suspended bet that is not bettable has `isClosed` false: it gets the negative background and
  // an urgent remove button, but its amounts stay editable unless a bonus locks them. One that is
  // neither suspended nor bettable keeps the normal background, and both amounts are disabled.
  return (
    <SwipeToRemove onRemove={remove}>
      <View className={cx('gap-xs p-sm', isSuspended ? 'bg-status-negative-minimal' : 'bg-bg-layer-one')}>
        <View className="flex-row gap-xs">
          <RemoveButton name={name} isUrgent={isSuspended || isClosed} onPress={remove} />
          <View className="min-w-0 flex-1">
            <BuyableLine straight={straight} />
            <MarketLine
              marketName={straight.marketName}
              mainLine={requestedLine == null ? undefined : straight.line}
              selectionType={selectionType}
              onResetAltLine={() => resetAltLine(selectionId)}
            />
            <EventLine {...straight} />
          </View>
          <View className="min-w-24 items-end justify-between gap-[2px]">
            <PriceColumn
              id={selectionId}
              odds={straight.odds}
              isSuspended={isSuspended}
              cashoutEligible={straight.cashoutEligible}
            />
            <OffersButton betRef={betRef} bet={straight} betName={name} />
          </View>
        </View>
        <StandardInputRow
          bet={betRef}
          betName={name}
          wager={{ value: straight.userEnteredWagerString, disabled: isClosed || isWagerLocked }}
          toWin={{
            value: straight.userEnteredWinString,
            disabled: isClosed || isWagerLocked || isWinLocked,
            ...boostFields(straight),
          }}
        />
        <ErrorMessage message={straight.hasError ? straight.errorMessage : undefined} />
      </View>
    </SwipeToRemove>
  );
}

/** One selection with its stake. For one render after a removal there may be no selection any more. */
export function StraightsCard({ selectionId }: { selectionId: string }) {
  // The lookup stays out here so that `Card` can count on a model and needs no null checks.
  const straight = useStraight(selectionId);
  return straight ? <Card straight={straight} /> : null;
}
