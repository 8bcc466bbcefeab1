/*
 * Gets the odds for a pick in which one leg is replaced by a draft selection. The hook swaps the
 * draft into the legs, builds the payload, posts it and keeps the outcome in a small reducer. What
 * it returns is derived at each render from that outcome and the current draft, so a change of
 * draft shows at once, before the next request has even started.
 */
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { ApiGatewayClient } from '@varantis/core-networking';
import { buildApiEndpoint, PriceDtoSchema } from '@varantis/sportsbook-shared/api';
import {
  FINDABILITY_METRICS,
  trackNetworkTiming,
  type FindabilityScreen,
} from '@varantis/sportsbook-shared/findability';
import { lineForSide } from '@varantis/sportsbook-shared/odds';
import { useEffect, useReducer } from 'react';
import { z } from 'zod';

import type { PressedLeg } from '../presses/selectionInputs';
import type { PickLookups } from './editState';

const TIMEOUT_MS = 15_000;

/**
 * Loose objects let the fields that are not listed through to `validParlay`. A price of the wrong
 * shape makes the parse throw, which ends as a failed request and not as a missing price.
 */
const BetDetailsSchema = z.object({
  parlays: z
    .array(
      z.looseObject({
        legs: z.array(z.looseObject({ included: z.boolean().nullish() })).nullish(),
        price: PriceDtoSchema.optional(),
      }),
    )
    .nullish(),
});
type BetDetails = z.infer<typeof BetDetailsSchema>;

export function buildBetDetailsPayload(legs: readonly PressedLeg[], { selectionMap, marketMap }: PickLookups) {
  return {
    legs: legs.map(({ selectionId, eventId, marketId }) => {
      const selection = selectionMap[selectionId ?? ''];
      // `lineForSide` turns the market's line to the selection's side: at 3.5 a home selection
      // sends 3.5 and an away one -3.5. The check below is for null, so a line of 0 is sent, while
      // a market without a line leaves the field out.
      const line = marketMap[marketId ?? '']?.line;
      const price = selection?.price ?? null;
      return {
        selectionId: selectionId ?? '',
        eventId: eventId ?? '',
        marketId: marketId ?? '',
        competitionId: '',
        priceType: 'fp',
        related: false,
        eachWay: false,
        stakePerLine: 0,
        ...(line != null && { line: lineForSide(selection?.type, line) }),
        isMovingLineSliderSelection: false,
        selectionType: selection?.type ?? '',
        name: selection?.name ?? '',
        origPrice: price,
        price,
      };
    }),
    combinationSelections: [],
    channel: 'mobile',
    channelDetail: 'mobile-android',
  };
}

/** The signal does not cancel the request: it empties the result. */
async function fetchBetDetails(
  payload: ReturnType<typeof buildBetDetailsPayload>,
  signal: AbortSignal,
): Promise<BetDetails> {
  const response = await ApiGatewayClient.post(
    buildApiEndpoint(getCurrentJurisdiction()?.jurisdictionCode, 'v2/bets/details'),
    JSON.stringify(payload),
    { 'Content-Type': 'application/json' },
    { timeoutMs: TIMEOUT_MS },
  );
  // Stands before the status check, so that an outdated request resolves quietly even if the
  // server refused it.
  if (signal.aborted) return {};
  if (!response.ok) throw new Error(`betDetails request failed: ${response.status}`);
  const body: unknown = await response.json();
  // Checked again because the draft can change while the body is being read.
  return signal.aborted ? {} : BetDetailsSchema.parse(body);
}

interface FetchState {
  loading: boolean;
  error: boolean;
  data: BetDetails | null;
  /** The draft of the last request that ended. */
  completedDraftId?: string;
}

type FetchAction =
  | { type: 'FETCH_START' }
  | { type: 'FETCH_SUCCESS'; draftId: string; data: BetDetails }
  | { type: 'FETCH_ERROR'; draftId: string };

const IDLE: FetchState = { loading: false, error: false, data: null };

function betDetailsReducer(state: FetchState, action: FetchAction): FetchState {
  switch (action.type) {
    case 'FETCH_START':
      // IDLE has no `completedDraftId`, so the one from the previous request stays while the old
      // data and error are cleared.
      return { ...state, ...IDLE, loading: true };
    case 'FETCH_SUCCESS':
      return { ...IDLE, data: action.data, completedDraftId: action.draftId };
    case 'FETCH_ERROR':
      return { ...IDLE, error: true, completedDraftId: action.draftId };
  }
}

interface DraftPricing {
  draftSelectionId: string | null;
  currentSelectionId: string | undefined;
  legs: readonly PressedLeg[] | undefined;
  selectedLegIndex: number | null;
  mergedSportsbook: PickLookups;
  /** A parlay that leaves a leg out is another bet, not this one at another price. */
  origParlaySize: number;
  screen: FindabilityScreen;
}

/** Prices the pick with the draft in place of the selected leg. Only the response for the latest draft counts. */
export function useBetDetailsForLeg({
  draftSelectionId: draftId,
  currentSelectionId,
  legs,
  selectedLegIndex,
  mergedSportsbook,
  origParlaySize,
  screen,
}: DraftPricing) {
  const [fetched, dispatch] = useReducer(betDetailsReducer, IDLE);
  // Raising the counter reruns the effect below, which sends the same draft again.
  const [attempt, retry] = useReducer((count: number) => count + 1, 0);

  useEffect(() => {
    const draft = draftId ? mergedSportsbook.selectionMap[draftId] : undefined;
    // A draft that the lookups don't know sends no request; `isMissing` below reports it.
    if (!draft || !legs || selectedLegIndex === null) return;
    const draftLegs = legs.map((leg, index) =>
      index === selectedLegIndex ? { selectionId: draft.id, marketId: draft.marketId, eventId: draft.eventId } : leg,
    );
    const payload = buildBetDetailsPayload(draftLegs, mergedSportsbook);
    const controller = new AbortController();
    // After an abort neither outcome is dispatched, so a slow answer can't overwrite that of a
    // newer draft.
    const end = (action: FetchAction) => !controller.signal.aborted && dispatch(action);
    dispatch({ type: 'FETCH_START' });
    trackNetworkTiming(FINDABILITY_METRICS.EDIT_QUICK_PICKS_CALL, screen, () =>
      fetchBetDetails(payload, controller.signal),
    ).then(
      (data) => end({ type: 'FETCH_SUCCESS', draftId: draft.id, data }),
      () => end({ type: 'FETCH_ERROR', draftId: draft.id }),
    );
    // Runs on unmount and whenever a dependency changes. `legs` and `mergedSportsbook` are
    // compared by identity, so a caller that builds them anew at each render would abort and
    // resend each time.
    return () => controller.abort();
  }, [draftId, legs, selectedLegIndex, mergedSportsbook, screen, attempt]);

  const { selectionMap } = mergedSportsbook;
  const isChanged = !!draftId && draftId !== currentSelectionId;
  // An empty selection map counts as not loaded yet, so the draft stays pending instead of being
  // refused.
  const isMissing = isChanged && !selectionMap[draftId] && Object.keys(selectionMap).length > 0;
  // Comparing the drafts covers the render right after a change, when `loading` is still false and
  // the state still holds the earlier answer. With 'level-home' completed and 'level-away' as the
  // draft, this is true at once.
  const detailsLoading = isChanged && !isMissing && (fetched.loading || fetched.completedDraftId !== draftId);
  const data = detailsLoading || isMissing ? null : fetched.data;
  // A leg counts only if `included` is true. For a pick of 2 legs, the flags true and false make
  // 1, so that parlay's price is not used.
  const validParlay = data?.parlays?.find(
    (parlay) => parlay.price && parlay.legs?.filter(({ included }) => included).length === origParlaySize,
  );
  const pricingFailed = !detailsLoading && !isMissing && fetched.error;
  return {
    detailsLoading,
    draftPrice: validParlay?.price ?? null,
    draftNotCombinable: isMissing || pricingFailed || (!!data && !validParlay),
    validParlay,
    /** Counts as not combinable, but is worth a `retry`. */
    pricingFailed,
    retry,
  };
}
