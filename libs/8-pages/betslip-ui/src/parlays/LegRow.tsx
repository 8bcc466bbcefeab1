/*
 * Draws one leg as a row that can be swiped away or removed by its button. It gets an id and reads
 * the selection itself, so its parents pass no odds or names, just switches for what they show
 * already at their own level. Both ways of removal run the same function, which names the
 * selection but not the parlay it stands in.
 */
import { removeSelection } from '@varantis/betslip-data';
import { cx } from '@varantis/ui/styling';
import { View } from 'react-native';
import { useStraight } from '../numpad/bets';
import { EventLine } from '../selection/EventLine';
import { selectionText } from '../selection/lineText';
import { PriceColumn } from '../selection/PriceColumn';
import { RemoveButton } from '../selection/RemoveButton';
import { SelectionLines } from '../selection/SelectionLines';
import { SwipeToRemove } from '../selection/SwipeToRemove';

interface LegRowProps {
  selectionId: string;
  /**
   * Meant for the last row of the whole card, not of each section. Unset counts as a middle row.
   */
  isLast?: boolean;
  /** Off where the legs share one event, which stands above them. */
  hasEvent?: boolean;
  /** Off where the legs have one price together. */
  hasPrice?: boolean;
}

/** One leg of a bet of several. It redraws for its own selection only. */
export function LegRow({ selectionId, isLast, hasEvent = true, hasPrice = true }: LegRowProps) {
  const straight = useStraight(selectionId);
  // An id without a straight takes no row. The hook stays above this line, since no hook may
  // follow an early return.
  if (!straight) return null;
  // A suspended leg gets its price column even with `hasPrice` off; `odds` is then undefined.
  const { isSuspended } = straight;
  const remove = () => removeSelection(selectionId);
  return (
    <SwipeToRemove onRemove={remove} position={isLast ? 'last' : 'middle'}>
      <View
        className={cx(
          'flex-row gap-xs border-t border-border-subtle px-sm py-xs',
          isSuspended ? 'bg-status-negative-minimal' : 'bg-bg-layer-one',
        )}
      >
        <RemoveButton name={selectionText(straight)} isUrgent={isSuspended} onPress={remove} />
        <View className="min-w-0 flex-1">
          <View className="flex-row gap-xs">
            <SelectionLines straight={straight} />
            {hasPrice || isSuspended ? (
              <PriceColumn id={selectionId} odds={hasPrice ? straight.odds : undefined} isSuspended={isSuspended} />
            ) : null}
          </View>
          {hasEvent ? <EventLine {...straight} /> : null}
        </View>
      </View>
    </SwipeToRemove>
  );
}
