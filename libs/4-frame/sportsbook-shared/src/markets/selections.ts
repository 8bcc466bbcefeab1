import type { SelectionRecord } from '@varantis/ui/sbk/MarketData';

import { SIGN, type OddsType } from '../api/marketTypes';
import { removePipes, type EventSummary, type SportsbookMaps } from '../api/records';
import { renderOptionText } from '../odds/lines';
import { isSelectionClosed } from '../odds/marketState';
import { selectionSyncGenerator } from './selectionSync';

/** What all builders of one group's rows and buttons share. */
export interface GroupContext extends Pick<SportsbookMaps, 'selectionMap' | 'marketMap'> {
  event: EventSummary;
  oddsFormat?: OddsType;
  displayTypeId?: string;
  isOddsBoost?: boolean;
  /** The whole group is pushed anew, so its buttons need no topics of their own. */
  isStreaming?: boolean;
  hasHeader?: boolean;
  inactiveSelections?: readonly string[];
}

export interface SelectionOptions {
  showName?: boolean;
  disableSync?: boolean;
  isLoading?: boolean;
  isInactive?: boolean;
}

export type SelectionId = string | null | undefined;

export function findSelection(
  selectionId: SelectionId,
  { selectionMap, marketMap }: Pick<GroupContext, 'selectionMap' | 'marketMap'>,
) {
  const selection = selectionId ? selectionMap[selectionId] : undefined;
  return { selection, market: selection && marketMap[selection.marketId] };
}

/** The props of one price button; those of an empty cell where there is no price to show. */
export function buildSelection(
  selectionId: SelectionId,
  index: number,
  context: GroupContext,
  { showName = false, disableSync = false, isLoading = false, isInactive = false }: SelectionOptions = {},
): SelectionRecord {
  const { event, oddsFormat } = context;
  const { selection, market } = findSelection(selectionId, context);
  if (!selection?.price || !market) {
    return {
      id: `${selectionId}-${index}`,
      isSelected: false,
      isPlaceholder: !isLoading,
      isLoading,
      animation: isLoading ? 'default' : 'off',
    };
  }

  const { handicap, handicapPrefix, isPick } = renderOptionText(selection, market, oddsFormat, true);
  const lineLabel = isPick ? SIGN.PICK : handicapPrefix;
  let sync: ReturnType<typeof selectionSyncGenerator> | undefined;
  return {
    'data-event': event.id,
    'data-market': market.id,
    'data-outcome': selection.id,
    line: handicap,
    isDisabled: isSelectionClosed(event, market, selection),
    price: selection.price,
    lineLabel,
    id: selection.id,
    animation: 'default',
    isInactive,
    description: showName && !lineLabel ? removePipes(selection.name) : undefined,
    // Made when the button is first drawn: most of a long list never is, and this is most of a button's cost.
    get sync() {
      return disableSync ? undefined : (sync ??= selectionSyncGenerator(selection, market, event));
    },
    dataQa: { marketButton: `MarketButton_${event.id}_${market.id}_${selection.id}` },
  };
}

export const buildSelectionWithNameDisplayed: typeof buildSelection = (selectionId, index, context, options) =>
  buildSelection(selectionId, index, context, { showName: true, ...options });

export const isInactiveIn = ({ inactiveSelections }: GroupContext, selectionId: SelectionId): boolean =>
  !!selectionId && !!inactiveSelections?.includes(selectionId);

export const buildSelections = (selectionIds: readonly SelectionId[], context: GroupContext): SelectionRecord[] =>
  selectionIds.map((id, index) => buildSelection(id, index, context, { isInactive: isInactiveIn(context, id) }));

/** Empty cells have no id of their own, and would share one with those of the next row. */
export const scopePlaceholderId = (button: SelectionRecord, scope: string): SelectionRecord =>
  button.isPlaceholder || button.isLoading ? { ...button, id: `${scope}-${button.id}` } : button;
