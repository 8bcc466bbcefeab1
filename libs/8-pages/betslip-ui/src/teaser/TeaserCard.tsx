/*
 * Draws the teaser as one card: its name, price, points levels and single stake on top, and the
 * selections it is made of below. The bet comes from the teaser model, but each leg looks up its
 * own straight by id and works out its moved line from the points of the chosen level. Pressing a
 * level goes to the store, and the card redraws from what the model then says. Removing a leg
 * takes the selection out of the whole slip, not just out of the teaser.
 */
import { removeSelection, removeSelections, setTeaserLevel } from '@varantis/betslip-data';
import { calculateAdjustedTeaserLine } from '@varantis/betslip-data/bets';
import { deriveBonusEligibility } from '@varantis/betslip-data/bonuses';
import type { TeaserModel } from '@varantis/betslip-data/store';
import { Button } from '@varantis/ui/Button';
import { cx } from '@varantis/ui/styling';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';
import { useStraight, useStraightSelectionIds, useTeaser } from '../numpad/bets';
import { boostFields } from '../numpad/boostFields';
import { StandardInputRow } from '../numpad/StandardInputRow';
import { TEASER } from '../numpad/target';
import { OffersButton } from '../offers/OffersButton';
import { includedIds } from '../parlays/parlayRules';
import { ParlayErrorMessage } from '../selection/BetErrors';
import { EventLine } from '../selection/EventLine';
import { selectionName } from '../selection/lineText';
import { PriceColumn } from '../selection/PriceColumn';
import { RemoveButton } from '../selection/RemoveButton';
import { SelectionLine } from '../selection/SelectionLine';
import { SwipeToRemove } from '../selection/SwipeToRemove';

/**
 * Built once outside the component, so the offers button gets the same object at every render.
 */
const TEASER_REF = { ...TEASER, betType: 'teaser' } as const;

/**
 * A leg whose straight has just been removed draws nothing, though its id may still be in the
 * teaser's list. The last leg rounds its bottom corners to fit the card.
 */
function TeaserLeg({ selectionId, points, isLast }: { selectionId: string; points: number; isLast: boolean }) {
  const straight = useStraight(selectionId);
  if (!straight) return null;
  const { line, selectionType, marketName, isSuspended } = straight;
  const name = selectionName(straight);
  const remove = () => removeSelection(selectionId);
  // The points are applied to the market's own line, not to a bought one. The check is for null or
  // undefined, so a line of 0 is still moved, while a selection without a line gets no adjusted
  // one.
  return (
    <SwipeToRemove onRemove={remove} position={isLast ? 'last' : 'middle'}>
      <View
        className={cx(
          'flex-row gap-xs border-t border-border-subtle px-sm py-xs',
          isSuspended ? 'bg-status-negative-minimal' : 'bg-bg-layer-one',
        )}
      >
        <RemoveButton name={name} isUrgent={isSuspended} onPress={remove} />
        <View className="min-w-0 flex-1">
          <SelectionLine
            name={name}
            line={line}
            selectionType={selectionType}
            adjustedLine={line == null ? undefined : calculateAdjustedTeaserLine(line, points, selectionType)}
          />
          {marketName ? (
            <Body size="xs" numberOfLines={1}>
              {marketName}
            </Body>
          ) : null}
          <EventLine {...straight} />
        </View>
        {isSuspended ? <PriceColumn id={selectionId} isSuspended /> : null}
      </View>
    </SwipeToRemove>
  );
}

/**
 * One level leaves nothing to choose, so the buttons appear from two up.
 */
function Levels({ levels, chosen }: { levels: NonNullable<TeaserModel['levels']>; chosen: number | undefined }) {
  if (levels.length < 2) return null;
  return (
    <View className="flex-row gap-2xs" role="group" aria-label="Teaser points">
      {levels.map(({ level, points }) => (
        <Button
          key={level}
          text={`${points} pts`}
          size="sm"
          variant="pill"
          type={level === chosen ? 'primary' : 'secondary'}
          selected={level === chosen}
          className="flex-1"
          onPress={() => setTeaserLevel(level)}
        />
      ))}
    </View>
  );
}

/** All selections with their lines moved by the same points, as one bet. */
export function TeaserCard() {
  const teaser = useTeaser();
  const ids = useStraightSelectionIds();
  if (!teaser) return null;
  // A teaser without legs of its own lists every selection in the slip.
  const legs = teaser.legs?.length ? includedIds(teaser) : ids;
  // These defaults stand in for undefined only: a teaser that says nothing about betting counts as
  // open and not suspended.
  const { levels, typeName = 'Teaser', bettable = true, isSuspended = false } = teaser;
  // Falls back to the first level when the model's level is unset or not in the list. With levels
  // 1 and 2 and no teaserLevel, level 1 is highlighted and its points move every leg. Without
  // levels nothing is chosen and the legs get 0 points.
  const chosen = levels?.find(({ level }) => level === teaser.teaserLevel) ?? levels?.[0];
  const { isWagerLocked, isWinLocked } = deriveBonusEligibility(teaser, 0, 'teaser');
  // As with straights, a suspension leaves the amounts open; only a teaser that takes no bets for
  // another reason closes them.
  const isClosed = !bettable && !isSuspended;
  // The remove button clears all selection ids of the slip, not just the legs listed, so a
  // selection the teaser leaves out goes too. The error text is passed on when either hasError or
  // an error status is set.
  return (
    <View className="overflow-hidden rounded-md bg-bg-layer-one">
      <View className="gap-xs p-sm">
        <View className="flex-row gap-xs">
          <RemoveButton name={typeName} onPress={() => removeSelections(ids)} />
          <View className="min-w-0 flex-1">
            <Body size="md-bold" numberOfLines={1}>
              {typeName}
            </Body>
            <Body size="sm">All Bets Below Must Win</Body>
          </View>
          <View className="min-w-24 items-end gap-2xs">
            <PriceColumn id={TEASER.id} size="lg" odds={teaser.odds} isSuspended={isSuspended} />
            <OffersButton betRef={TEASER_REF} bet={teaser} betName={typeName} />
          </View>
        </View>
        {levels ? <Levels levels={levels} chosen={chosen?.level} /> : null}
        <StandardInputRow
          bet={TEASER}
          betName={typeName}
          wager={{ value: teaser.userEnteredWagerString, disabled: isClosed || isWagerLocked }}
          toWin={{
            value: teaser.userEnteredWinString,
            disabled: isClosed || isWagerLocked || isWinLocked,
            ...boostFields(teaser),
          }}
        />
        <ParlayErrorMessage
          status={teaser.errorStatus}
          message={teaser.hasError || teaser.errorStatus ? teaser.errorMessage : undefined}
        />
      </View>
      <View>
        {legs.map((id, index) => (
          <TeaserLeg key={id} selectionId={id} points={chosen?.points ?? 0} isLast={index === legs.length - 1} />
        ))}
      </View>
    </View>
  );
}
