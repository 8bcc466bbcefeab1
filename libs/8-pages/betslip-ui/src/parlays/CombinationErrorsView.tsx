/*
 * Folds out a warning about the selections that a parlay leaves out, grouped by reason. The view
 * model brings the title, the reasons and their selections; the only state kept here is whether
 * the list is open. Each row looks its selection up in the slip by id and falls back on the data
 * of the error where the slip has none. Removing a selection or resetting its line goes straight
 * to the betslip data, so nothing here edits the view model.
 */
import { removeSelection, resetAltLine } from '@varantis/betslip-data';
import type { CombinationErrorViewModel, ErrorSelection } from '@varantis/betslip-data/store';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { Price } from '@varantis/ui/sbk/Price';
import { Body } from '@varantis/ui/Typography';
import { useState } from 'react';
import { View } from 'react-native';
import { BuyableLine } from '../buyingPoints/BuyableLine';
import { useStraight } from '../numpad/bets';
import { MarketLine } from '../selection/MarketLine';
import { RemoveButton } from '../selection/RemoveButton';
import { SelectionLine } from '../selection/SelectionLine';
import { SwipeToRemove } from '../selection/SwipeToRemove';

function ExcludedSelection({ selection }: { selection: ErrorSelection }) {
  // A `mainLine` of 0 is a line too, hence the test against null further down: with `hasAltLine`
  // on, 0 still reaches MarketLine, where a plain truth test would drop it.
  const { selectionId, selectionType, title, subtitle, description, line, mainLine, hasAltLine } = selection;
  // Where this finds nothing, SelectionLine draws the row from the error's own name, line and
  // type.
  const straight = useStraight(selectionId);
  const name = title ?? selectionId;
  const remove = () => removeSelection(selectionId);
  return (
    <SwipeToRemove onRemove={remove}>
      <View className="flex-row gap-xs bg-bg-layer-one py-2xs">
        <RemoveButton name={name} isUrgent onPress={remove} />
        <View className="min-w-0 flex-1">
          {straight ? (
            <BuyableLine straight={straight} />
          ) : (
            <SelectionLine name={name} line={line} selectionType={selectionType} />
          )}
          <MarketLine
            marketName={subtitle}
            mainLine={hasAltLine && mainLine != null ? mainLine : undefined}
            selectionType={selectionType}
            onResetAltLine={() => resetAltLine(selectionId)}
          />
          {description ? (
            <Body size="xs" color="fg-moderate" numberOfLines={2}>
              {description}
            </Body>
          ) : null}
        </View>
        {selection.isSuspended ? <Price value="" status="suspended" /> : null}
      </View>
    </SwipeToRemove>
  );
}

/** The selections that are left out of a parlay, and why. */
export function CombinationErrorsView({ viewModel }: { viewModel: CombinationErrorViewModel }) {
  // `defaultsExpanded` counts on the first render only. If a later view model brings another
  // value, the list stays as the player left it until the view is mounted anew.
  const [isExpanded, setIsExpanded] = useState(viewModel.defaultsExpanded);
  return (
    <View className="rounded-md border border-border-subtle px-xs">
      <Pressable
        role="button"
        aria-label={`${viewModel.description}. ${isExpanded ? 'Close' : 'View'}`}
        aria-expanded={isExpanded}
        className="min-h-11 flex-row items-center gap-xs active:opacity-60"
        onPress={() => setIsExpanded(!isExpanded)}
      >
        <Icon name="icon_ui_warning" size="sm" color="fg-moderate" decorative />
        <Body size="sm-bold" className="flex-1">
          {viewModel.description}
        </Body>
        <Body size="sm-bold">{isExpanded ? 'Close' : 'View'}</Body>
      </Pressable>
      {isExpanded
        ? viewModel.reasons.map(({ id, description, selections }) => (
            <View key={id} className="gap-2xs pb-xs">
              {description ? <Body size="sm">{description}</Body> : null}
              {selections.map((selection) => (
                <ExcludedSelection key={selection.selectionId} selection={selection} />
              ))}
            </View>
          ))
        : null}
    </View>
  );
}
