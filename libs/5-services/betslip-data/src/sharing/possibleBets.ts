/*
 * Asks the back-end what stands behind selection ids or a share code, and turns the answer into
 * inputs for the betslip. Fetching checks the body against the schema, so the mapping can rely on
 * its lists being there. The mapping first indexes the lines and prices of the bet itself by
 * selection id, then walks events, markets and selections and lays those values over the
 * selection's own.
 */
import { resolveBetslipEndpoint } from '@varantis/sportsbook-shared/api';
import { getJson } from '@varantis/sportsbook-shared/queries';
import type { SelectionInput } from '@varantis/sportsbook-shared/selections';

import { parseAnswer } from '../api/parseAnswer';
import {
  PossibleBetsCombinedResponseSchema,
  type PossibleBets,
  type PossibleBetsEvent,
  type PossibleBetsMarket,
  type PossibleBetsPrice,
  type PossibleBetsSelection,
  type PossibleBetsSingle,
} from './records';

export interface HydrationParams {
  selectionIds?: readonly string[];
  /** Of a bet that somebody shared. */
  shortCode?: string;
  /** Shapes the back-end's response; no stake is entered. */
  stake?: number | null;
}

function buildPossibleBetsUrl({ selectionIds, shortCode, stake }: HydrationParams): string {
  const query = new URLSearchParams();
  // An empty list is left out like a missing one. The ids travel as one value, so x and y become
  // selectionIds=x%2Cy.
  if (selectionIds?.length) query.set('selectionIds', selectionIds.join(','));
  if (shortCode) query.set('shortCode', shortCode);
  // A stake of 0 is still sent; only undefined and null mean that there is none.
  if (stake !== undefined && stake !== null) query.set('stake', String(stake));
  const text = query.toString();
  return resolveBetslipEndpoint(text ? `v2/possible-bets?${text}` : 'v2/possible-bets');
}

export async function fetchPossibleBets(params: HydrationParams): Promise<PossibleBets> {
  const body = await getJson(buildPossibleBetsUrl(params), {});
  return parseAnswer(PossibleBetsCombinedResponseSchema, body, 'PossibleBetsCombinedResponseSchema');
}

/** The price in both of its forms, whichever came. */
function bothForms(price: Partial<PossibleBetsPrice> | null | undefined): SelectionInput['odds'] {
  if (!price) return undefined;
  // An absent or non-numeric text parses to NaN, which the next line turns into undefined rather
  // than passing it on as odds.
  const american = Number.parseInt(price.american ?? '', 10);
  const a = price.a ?? (Number.isNaN(american) ? undefined : american);
  // Falls back to 0, so d is a number even when no decimal price came: { american: '-110' } gives
  // a = -110 and d = 0.
  const d = price.d ?? price.decimal ?? 0;
  const f = price.f ?? price.fractional ?? undefined;
  return { a, d, f, american: a?.toString(), decimal: d, fractional: f };
}

interface Named {
  id: string;
  name?: string | null;
}

type NamedSelection = Named & { type: string; price?: Partial<PossibleBetsPrice> | null };

type NamedEvent = Named & { startTime?: string | null; sportId?: string | null };

export const toSelectionInput = (event: NamedEvent, market: Named, selection: NamedSelection): SelectionInput => ({
  selectionId: selection.id,
  marketId: market.id,
  eventId: event.id,
  selectionType: selection.type,
  odds: bothForms(selection.price),
  marketName: market.name ?? undefined,
  selectionName: selection.name ?? undefined,
  eventName: event.name ?? undefined,
  eventStartTime: event.startTime ?? undefined,
  sportId: event.sportId ?? undefined,
});

/** A line or price that holds for a selection in place of its own. */
type Chosen = Partial<Pick<PossibleBetsSingle, 'line' | 'requestedLine' | 'price'>>;

/**
 * A single sets its own entry outright, even over one that an earlier leg left, while a leg only
 * fills a gap. A single for a with requestedLine 3.5 and a leg b with requestedLine 1 gives a its
 * line, requested line and price, but b just the 1.
 */
function chosenBySelection(singles: readonly PossibleBetsSingle[]): Map<string, Chosen> {
  const chosen = new Map<string, Chosen>();
  for (const { selectionId, line, requestedLine, price, legs } of singles) {
    chosen.set(selectionId, { line, requestedLine, price });
    for (const leg of legs) {
      // The type check lets a requested line of 0 through and stops null and undefined.
      const isNews = typeof leg.requestedLine === 'number' && !chosen.has(leg.selectionId);
      if (isNews) chosen.set(leg.selectionId, { requestedLine: leg.requestedLine });
    }
  }
  return chosen;
}

/**
 * A chosen price replaces both the normal odds and the requested line's price. hasMovingLines ends
 * up true or undefined, not false.
 */
function toInput(
  event: PossibleBetsEvent,
  market: PossibleBetsMarket,
  selection: PossibleBetsSelection,
  chosen: Chosen = {},
): SelectionInput {
  const requestedLine = chosen.requestedLine ?? selection.requestedLine ?? undefined;
  return {
    ...toSelectionInput(event, market, { ...selection, price: chosen.price ?? selection.price }),
    isInPlay: event.started && market.tradedInPlay,
    line: chosen.line ?? selection.line ?? undefined,
    requestedLine,
    // Without a line of its own it would hold the main line's price still.
    requestedLinePrice:
      requestedLine === undefined ? undefined : bothForms(chosen.price ?? selection.requestedLinePrice),
    hasMovingLines: typeof chosen.requestedLine === 'number' || selection.hasMovingLines === true || undefined,
  };
}

/** All selections of the response but those that can't be bet any more, since their event has started. */
export function mapPossibleBetsToSelections({ events, betDetails }: PossibleBets): SelectionInput[] {
  // Without bet details the map is empty, and each selection keeps its own line and price.
  const chosen = chosenBySelection(betDetails?.singles ?? []);
  return events.flatMap((event) =>
    event.markets
      .filter(({ tradedInPlay }) => !event.started || tradedInPlay)
      .flatMap((market) =>
        market.selections.map((selection) => toInput(event, market, selection, chosen.get(selection.id))),
      ),
  );
}
