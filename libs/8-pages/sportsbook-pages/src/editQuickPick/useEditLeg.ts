/*
 * Gathers what is needed to swap one leg of a quick pick for another selection. The fetched market
 * groups are turned into lookups by id and merged with those in the editor's state. The bet
 * details are computed from that merged result, and `apply` sends the draft with the same maps to
 * the reducer. The hook keeps no state of its own: the draft and the chosen leg come from `state`.
 */
import type { Selection } from '@varantis/sportsbook-shared/api';
import type { FindabilityScreen } from '@varantis/sportsbook-shared/findability';
import type { MarketGroupProps } from '@varantis/sportsbook-shared/markets';
import { useGetMarketDisplayGroupQuery } from '@varantis/sportsbook-shared/pageQueries';
import { useMemo } from 'react';
import { convertToFullPriceObject } from '@varantis/ui/sbk/Odds';

import { useBetDetailsForLeg } from './betDetails';
import {
  byId,
  getDisabledSelectionIds,
  type EditDispatch,
  type EditQuickPickState,
  type PickLookups,
  type PickSelection,
} from './editState';

/**
 * Keeps just the three price formats of the converted price, or null when the conversion yields
 * none.
 */
function toPickSelection(selection: Selection): PickSelection {
  const price = convertToFullPriceObject(selection.price);
  return {
    ...selection,
    price: price ? { decimal: price.decimal, fractional: price.fractional, american: price.american } : null,
  };
}

function toPickLookups({ sportsbook }: Pick<MarketGroupProps, 'sportsbook'>): PickLookups {
  // Missing texts become empty strings and a missing `hasMovingLines` becomes false, while absent
  // selections stay undefined.
  const markets = Object.values(sportsbook.marketMap).map((market) => ({
    ...market,
    name: market.name ?? '',
    type: market.type ?? '',
    templateId: market.templateId ?? '',
    hasMovingLines: market.hasMovingLines ?? false,
    selections: market.selections?.map(toPickSelection),
  }));
  return {
    eventMap: byId(Object.values(sportsbook.eventMap).map((event) => ({ ...event, markets }))),
    marketMap: byId(markets),
    selectionMap: byId(Object.values(sportsbook.selectionMap).map(toPickSelection)),
  };
}

/** A later entry replaces an earlier one of the same id. */
const merge = (all: readonly PickLookups[]): PickLookups => ({
  eventMap: byId(all.flatMap(({ eventMap }) => Object.values(eventMap))),
  marketMap: byId(all.flatMap(({ marketMap }) => Object.values(marketMap))),
  selectionMap: byId(all.flatMap(({ selectionMap }) => Object.values(selectionMap))),
});

/**
 * Until the query has data `groups` is undefined, and merging an empty list gives three empty
 * maps.
 */
const createQuickPickSportsbook = (groups: readonly Pick<MarketGroupProps, 'sportsbook'>[] = []): PickLookups =>
  merge(groups.map(toPickLookups));

/** The markets from which the selected leg can be replaced, and the price of the pick with the draft. */
export function useEditLeg(state: EditQuickPickState, dispatch: EditDispatch, screen: FindabilityScreen) {
  const { original, edited, selectedLegIndex, draftSelectionId, sportsbook } = state;
  const legs = (edited ?? original)?.legs;
  // Compared with null, because index 0 is the first leg and would fail a plain truth test.
  const leg = selectedLegIndex === null ? undefined : legs?.[selectedLegIndex];
  // The set drops duplicate ids. It is rebuilt when the pick or the chosen leg changes, not when
  // the draft does.
  const selectionsInSgp = useMemo(
    () => new Set(getDisabledSelectionIds(edited, original, selectedLegIndex)),
    [edited, original, selectedLegIndex],
  );

  const mdg = useGetMarketDisplayGroupQuery({ dataPath: leg?.dataPath, inactiveSelectionIds: [...selectionsInSgp] });
  const groups = mdg.data?.keyMarketGroups;
  // The fetched groups come second, so their entries win over those in the state with the same id.
  const mergedSportsbook = useMemo(() => merge([sportsbook, createQuickPickSportsbook(groups)]), [sportsbook, groups]);

  const details = useBetDetailsForLeg({
    draftSelectionId,
    currentSelectionId: leg?.selectionId,
    legs,
    selectedLegIndex,
    mergedSportsbook,
    origParlaySize: legs?.length ?? 0,
    screen,
  });

  function apply() {
    // The market and the event are found through the ids on the selection. If one of the three is
    // not in the merged maps, nothing is dispatched.
    const selection = mergedSportsbook.selectionMap[draftSelectionId ?? ''];
    const market = mergedSportsbook.marketMap[selection?.marketId ?? ''];
    const event = mergedSportsbook.eventMap[selection?.eventId ?? ''];
    if (!selection || !market || !event) return;
    const { draftPrice: price, validParlay: editedDetailsParlay } = details;
    dispatch({
      type: 'APPLY_DRAFT',
      payload: { event, market, selection, price, editedDetailsParlay, sportsbook: mergedSportsbook },
    });
  }

  // `isChanged` is false without a draft and also when the draft is the leg's present selection:
  // for leg "a", draft "a" gives false and draft "b" gives true.
  return {
    ...details,
    mdg,
    leg,
    selectionsInSgp,
    currentSelectionId: draftSelectionId ?? leg?.selectionId,
    isChanged: draftSelectionId !== null && draftSelectionId !== leg?.selectionId,
    apply,
  };
}
