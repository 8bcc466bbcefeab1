/*
 * Holds the state of a quick pick's edit and the rules by which it changes. OPEN stores the pick
 * and indexes its events, selecting a leg and a draft notes what is being changed, and APPLY_DRAFT
 * puts the result into an edited copy and returns to the list. The next change starts from that
 * copy, while the original stays as it was, so RESET can go back to it. CLOSE drops everything.
 */
import type { PriceDto, QuickPickEvent } from '@varantis/sportsbook-shared/api';
import type { QuickPickCard, QuickPickCardLeg } from '@varantis/sportsbook-shared/quickPicks';
import { useReducer } from 'react';

type PickMarket = NonNullable<QuickPickEvent['markets']>[number];
export type PickSelection = NonNullable<PickMarket['selections']>[number];

/** The records that an edit knows, by id. Unlike a page's, their prices are in long keys. */
export interface PickLookups {
  eventMap: Record<string, QuickPickEvent>;
  marketMap: Record<string, PickMarket>;
  selectionMap: Record<string, PickSelection>;
}

interface PricedParlay {
  legs?: { included?: boolean | null }[] | null;
  price?: PriceDto | null;
}

export interface EditQuickPickState {
  isOpen: boolean;
  screen: 'edit-qp' | 'edit-leg';
  original: QuickPickCard | null;
  /** Its `price` text is still the original's: read `priceDto`. */
  edited: QuickPickCard | null;
  /**
   * Null on the pick's page. The index fits the original and the edited pick alike, since a
   * replacement takes the place of the old leg.
   */
  selectedLegIndex: number | null;
  draftSelectionId: string | null;
  /**
   * Starts with the records of the pick's own events. An applied draft brings its own set, which
   * replaces this one.
   */
  sportsbook: PickLookups;
  editedDetailsParlay?: PricedParlay;
}

interface Draft {
  event: QuickPickEvent | undefined;
  market: PickMarket;
  selection: PickSelection;
  price: PriceDto | null;
  editedDetailsParlay: PricedParlay | undefined;
  sportsbook: PickLookups;
}

type EditQuickPickAction =
  | { type: 'OPEN'; payload: QuickPickCard }
  | { type: 'SELECT_LEG_FOR_EDIT'; payload: number }
  | { type: 'SET_DRAFT_SELECTION'; payload: string }
  | { type: 'APPLY_DRAFT'; payload: Draft }
  | { type: 'CLOSE' | 'RESET' | 'BACK_TO_EDIT_QP' };

export type EditDispatch = (action: EditQuickPickAction) => void;

/**
 * If an id occurs twice, the later item wins.
 */
export const byId = <Item extends { id: string }>(items: readonly Item[]): Record<string, Item> =>
  Object.fromEntries(items.map((item) => [item.id, item]));

function lookupsOf(events: readonly QuickPickEvent[] | undefined): PickLookups {
  const markets = (events ?? []).flatMap((event) => event.markets ?? []);
  const selections = markets.flatMap((market) => market.selections ?? []);
  return { eventMap: byId(events ?? []), marketMap: byId(markets), selectionMap: byId(selections) };
}

/**
 * A Set keeps the order of first appearance, so events and markets follow the order of the legs.
 */
const distinct = (ids: readonly string[]) => [...new Set(ids.filter(Boolean))];

/** A pick's events with only the markets of its legs, which is where a press looks the legs up. */
function buildEventsFromSportsbook(
  legs: readonly QuickPickCardLeg[],
  { eventMap, marketMap, selectionMap }: PickLookups,
): QuickPickEvent[] {
  const selections = Object.values(selectionMap);
  return distinct(legs.map(({ eventId }) => eventId)).map((eventId) => {
    const marketIds = distinct(legs.filter((leg) => leg.eventId === eventId).map(({ marketId }) => marketId));
    // A market that the lookups lack is skipped. The selections are gathered from the selection
    // map by `marketId`, not taken from the market's own list.
    const markets = marketIds
      .flatMap((id) => marketMap[id] ?? [])
      .map((market) => ({ ...market, selections: selections.filter(({ marketId }) => marketId === market.id) }));
    return { ...eventMap[eventId]!, markets };
  });
}

export const initialEditQuickPickState: EditQuickPickState = {
  isOpen: false,
  screen: 'edit-qp',
  original: null,
  edited: null,
  selectedLegIndex: null,
  draftSelectionId: null,
  sportsbook: lookupsOf([]),
};

/**
 * These three fields change together: an index left behind would keep the sheet on the leg's page.
 * `as const` keeps `screen` a literal, as the state's type demands.
 */
const PICK_PAGE = { screen: 'edit-qp', selectedLegIndex: null, draftSelectionId: null } as const;

function applyDraft(state: EditQuickPickState, draft: Draft): EditQuickPickState {
  const base = state.edited ?? state.original;
  const replaced = state.selectedLegIndex === null ? undefined : base?.legs[state.selectedLegIndex];
  // Without a selected leg, or with an index beyond the legs, the draft is ignored and the state
  // object stays the same.
  if (!base || !replaced) return state;

  const { event, market, selection, price, sportsbook, editedDetailsParlay } = draft;
  // Takes over the old leg's `dataPath`, without which the sheet would not let the new leg be
  // edited again.
  const replacement: QuickPickCardLeg = {
    selectionId: selection.id,
    marketId: market.id,
    eventId: event?.id ?? '',
    selectionDisplayName: selection.name ?? '',
    dataPath: replaced.dataPath,
    bulletType: 'hollow',
  };
  const legs = base.legs.map((leg, index) => (index === state.selectedLegIndex ? replacement : leg));
  const events = buildEventsFromSportsbook(legs, sportsbook);
  // Without a new price the pick keeps its previous one.
  const edited = { ...base, legs, events, priceDto: price ?? base.priceDto };
  return { ...state, ...PICK_PAGE, edited, sportsbook, editedDetailsParlay };
}

export function editQuickPickReducer(state: EditQuickPickState, action: EditQuickPickAction): EditQuickPickState {
  switch (action.type) {
    case 'OPEN': {
      const original = action.payload;
      // Starts from the initial state, so nothing of an earlier edit carries over.
      return { ...initialEditQuickPickState, isOpen: true, original, sportsbook: lookupsOf(original.events) };
    }
    case 'CLOSE':
      return initialEditQuickPickState;
    case 'SELECT_LEG_FOR_EDIT':
      // Clears the draft, which would otherwise be offered as the replacement for a different leg.
      return { ...state, screen: 'edit-leg', selectedLegIndex: action.payload, draftSelectionId: null };
    case 'SET_DRAFT_SELECTION':
      return { ...state, draftSelectionId: action.payload };
    case 'APPLY_DRAFT':
      return applyDraft(state, action.payload);
    case 'RESET':
      // The lookups go back to the pick's own events along with the legs. The sheet stays open on
      // the page where it was.
      return { ...state, edited: null, sportsbook: lookupsOf(state.original?.events), editedDetailsParlay: undefined };
    case 'BACK_TO_EDIT_QP':
      return { ...state, ...PICK_PAGE };
    default:
      return state;
  }
}

export const useEditQuickPick = () => useReducer(editQuickPickReducer, initialEditQuickPickState);

/** The selections that the other legs use. */
export function getDisabledSelectionIds(
  edited: QuickPickCard | null,
  original: QuickPickCard | null,
  selectedLegIndex: number | null,
): string[] {
  const legs = (edited ?? original)?.legs;
  if (!legs || selectedLegIndex === null) return [];
  const own = legs[selectedLegIndex]?.selectionId;
  // Filters by id, not by index. With the legs A, B and C and index 1, the result is A and C.
  return legs.map(({ selectionId }) => selectionId).filter((id) => id !== own);
}
