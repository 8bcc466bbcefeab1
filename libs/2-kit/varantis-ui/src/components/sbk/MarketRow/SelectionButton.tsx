import { memo } from 'react';
import { MarketButton, type MarketButtonMetadata, type MarketButtonProps } from '../MarketButton';
import type { SelectionRecord, SelectionWiring, UpdateMarket } from '../MarketData';
import { formatOdds, type OddsFormat } from '../Odds';

export interface SelectionAllowance {
  /** When false, only selections that are already chosen may be pressed. */
  canSelectMarkets?: boolean;
  selectedSelectionIds?: string[];
}

const canInteractWithSelection = (input: SelectionAllowance & { selectionId: string }): boolean =>
  input.canSelectMarkets !== false || Boolean(input.selectedSelectionIds?.includes(input.selectionId));

const isSelectionRowButtonDisabled = (
  input: SelectionAllowance & { selection: Pick<SelectionRecord, 'id' | 'isDisabled'>; isSuspended?: boolean },
): boolean =>
  Boolean(input.isSuspended || input.selection.isDisabled) ||
  !canInteractWithSelection({ ...input, selectionId: input.selection.id });

const mergeSelectionMetadata = (row?: MarketButtonMetadata, own?: MarketButtonMetadata) =>
  row && own ? { ...row, ...own } : (own ?? row);

/** What the buttons of one market share. */
export interface SharedButtonProps extends SelectionWiring, SelectionAllowance {
  updateMarket?: UpdateMarket;
  oddsFormat?: OddsFormat;
  filterGroup?: string;
  compact?: boolean;
  isLoading?: boolean;
  isSuspended?: boolean;
}

interface SelectionButtonProps
  extends SharedButtonProps, Pick<MarketButtonProps, 'fullHeight' | 'metadata' | 'spokenName'> {
  selection: SelectionRecord;
  /** Shown when the selection has no description or line of its own. */
  fallbackDescription?: string;
}

/** A market button that reports its whole selection when pressed. Every layout draws its prices with it. */
export const SelectionButton = memo(function SelectionButton(props: SelectionButtonProps) {
  // It is drawn again only with new props, so the compiler's cache would only add to the mount of a long list.
  'use no memo';
  const { selection, compact, onSelectionClick, updateMarket, canSelectMarkets, selectedSelectionIds } = props;
  // The selection's own `isDisabled` is left to the button: a push may open it again, but cannot lift these.
  const isLocked = isSelectionRowButtonDisabled({
    selection: { id: selection.id },
    isSuspended: props.isSuspended,
    canSelectMarkets,
    selectedSelectionIds,
  });
  return (
    <MarketButton
      {...selection}
      fluid
      fullHeight={props.fullHeight}
      compact={compact}
      // A name without a line beside it may take a second row instead of being cut.
      truncateDescription={!compact && Boolean(selection.line || selection.lineLabel)}
      description={
        selection.description || (selection.line || selection.lineLabel ? undefined : props.fallbackDescription)
      }
      spokenName={selection.description ? undefined : props.spokenName}
      filterGroup={props.filterGroup}
      odds={selection.odds && formatOdds(selection.odds, props.oddsFormat)}
      metadata={mergeSelectionMetadata(props.metadata, selection.metadata)}
      isLoading={props.isLoading || selection.isLoading}
      isLocked={isLocked || selection.isLocked}
      animation={selection.animation ?? 'reduced'}
      isSelectedBuilder={props.isSelectedBuilder}
      priceDisplayFormatter={props.priceDisplayFormatter}
      onClick={(e, id) => onSelectionClick?.({ e, id, selection, updateMarket })}
    />
  );
});
