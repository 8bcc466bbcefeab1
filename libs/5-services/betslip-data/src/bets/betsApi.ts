/*
 * Sends the requests for bets, their rules, upsell offers, moving lines and reward credits, and
 * turns the replies into checked records. Most calls build a path, take the player from
 * `readBettingSession` at that moment and go through `read`, which loads the JSON and hands it to
 * `parseAnswer` with a test for the least a caller needs. A reply that fails this test rejects, so
 * a query shows an error and not an empty list. The history by ids posts its request itself, and
 * moving lines are filled in by hand without a schema.
 */
import { ApiGatewayClient, pathSegment, type HeaderMap } from '@varantis/core-networking';
import { resolveBetslipEndpoint } from '@varantis/sportsbook-shared/api';
import { getJson } from '@varantis/sportsbook-shared/queries';
import type { z } from 'zod';

import { parseAnswer } from '../api/parseAnswer';
import { buildAuthHeaders, readBettingSession } from './betHeaders';
import { GlobalBetStatsAPIResponseSchema, MyBetsResponseSchema, type MyBetsPage } from './records/bet';
import { UpsellAPIResponseSchema, type BetslipMovingLines } from './records/offers';
import { BetConfigAPIResponseSchema, RewardCreditsBalanceSchema } from './records/settings';

interface MyBetsRequest {
  /**
   * In either case: `fetchMyBets` sends it in lower case.
   */
  status?: string;
  pageSize?: number;
  /** The cursor of the next page has one of two forms. */
  pagingState?: string;
  /**
   * Text, because it is cut out of the link to the next page and passed on unchanged.
   */
  pageNumber?: string;
}

/**
 * The fields are named as the service names its parameters. The settled list pages by time:
 * `placed_before` is the `placedAt` of the last loaded bet that has one.
 */
interface SettledHistoryRequest {
  page_size?: number;
  placed_before?: string;
}

/**
 * The sport, competition and event become parts of the path, while the selection goes into the
 * query.
 */
export interface UpsellRequest {
  selectionId: string;
  sportId: string;
  competitionId: string;
  eventId: string;
  isInPlay?: boolean;
}

/**
 * Takes null and undefined too, so callers can pass optional fields on without a check.
 */
type Parameter = string | number | boolean | null | undefined;

/** In the given order, without those that are missing. */
function withQuery(path: string, parameters: Record<string, Parameter>): string {
  // Compares with each empty value instead of testing for truthiness, so false and 0 are kept: `{
  // selectionId: 's', inPlay: false }` gives "selectionId=s&inPlay=false".
  const given = Object.entries(parameters).filter(([, value]) => value !== undefined && value !== null && value !== '');
  const query = new URLSearchParams(given.map(([name, value]) => [name, String(value)])).toString();
  return query ? `${path}?${query}` : path;
}

/**
 * An empty list passes, as a player may have no bets. A missing one doesn't.
 */
const hasBets = ({ bets }: Partial<MyBetsPage>) => Array.isArray(bets);

/**
 * `isUsable` gets a partial answer because one that breaks its schema is reported and still handed
 * on. It has to check for itself the fields that callers can't do without.
 */
async function read<Schema extends z.ZodType>(
  path: string,
  headers: HeaderMap | undefined,
  schema: Schema,
  schemaName: string,
  isUsable?: (answer: Partial<z.output<Schema>>) => boolean,
): Promise<z.output<Schema>> {
  return parseAnswer(schema, await getJson(resolveBetslipEndpoint(path), { headers }), schemaName, isUsable);
}

/**
 * Goes without player headers, so it can load before anyone logs in.
 */
export const fetchBetConfig = () =>
  read('bets/configuration', undefined, BetConfigAPIResponseSchema, 'BetConfigAPIResponseSchema');

/** Which bets the player has, everywhere or on one event. */
export const fetchGlobalBetStats = (eventId?: string) =>
  read(
    eventId ? `v2/global/stats?eventId=${encodeURIComponent(eventId)}` : 'v2/global/stats',
    buildAuthHeaders(readBettingSession().externalId),
    GlobalBetStatsAPIResponseSchema,
    'GlobalBetStatsAPIResponseSchema',
  );

export async function fetchMyBets(request: MyBetsRequest = {}): Promise<MyBetsPage> {
  // Token and id come from one reading, so the two headers speak of the same session.
  const { sessionToken, externalId } = readBettingSession();
  const path = withQuery('v2/bets/history', {
    status: request.status?.toLowerCase(),
    page_size: request.pageSize,
    pagingState: request.pagingState,
    page_number: request.pageNumber,
  });
  const headers = { ...buildAuthHeaders(externalId), ...(sessionToken && { SessionId: sessionToken }) };
  const { bets, next } = await read(path, headers, MyBetsResponseSchema, 'MyBetsResponseSchema', hasBets);
  // `next` may be missing in the reply. Callers get null then, and other fields of the reply are
  // left behind.
  return { bets, next: next ?? null };
}

/** The bets with these ids, wherever they were placed. */
export async function fetchGlobalBetHistory(betIds: readonly string[], status: string): Promise<MyBetsPage> {
  const url = resolveBetslipEndpoint(`v2/global/bets/${pathSegment(status)}/history`);
  const headers = { 'Content-Type': 'application/json', ...buildAuthHeaders(readBettingSession().externalId) };
  // The ids travel in the body as a bare JSON array. `useBetsById` makes an empty page itself and
  // doesn't call this without ids.
  const response = await ApiGatewayClient.post(url, JSON.stringify(betIds), headers);
  return parseAnswer(MyBetsResponseSchema, await response.json(), 'MyBetsResponseSchema', hasBets);
}

/** `useGlobal` asks for the bets of all states. */
export function fetchGlobalSettledBets(request: SettledHistoryRequest = {}, useGlobal = false): Promise<MyBetsPage> {
  const { page_size, placed_before } = request;
  // The global path names the status itself, whereas the shared history needs it as a parameter.
  const path = useGlobal
    ? withQuery('v2/global/bets/settled/history', { page_size, placed_before })
    : withQuery('v2/bets/history', { page_size, placed_before, status: 'settled' });
  const headers = buildAuthHeaders(readBettingSession().externalId);
  return read(path, headers, MyBetsResponseSchema, 'MyBetsResponseSchema', hasBets);
}

export function fetchUpsellQuickPicks(request: UpsellRequest) {
  const { selectionId, isInPlay } = request;
  // Both lists must keep the same order. Encoding keeps an id inside its segment: "c/d" becomes
  // "c%2Fd".
  const [sportId, competitionId, eventId] = [request.sportId, request.competitionId, request.eventId].map(pathSegment);
  const { sessionToken, externalId } = readBettingSession();
  const path = `v4/sports/${sportId}/competitions/${competitionId}/events/${eventId}/quick-picks/upsell`;
  // The session header is there even without a token, unlike in `fetchMyBets`, which leaves it
  // out.
  const headers = { ...buildAuthHeaders(externalId), SessionId: sessionToken ?? '' };
  const query = { selectionId, inPlay: isInPlay };
  // An offer is nothing without its selections, and a broken one would take the slip with it.
  const hasLegs = (offers: unknown) =>
    Array.isArray(offers) && offers.every((offer) => Array.isArray(offer?.legs) && Array.isArray(offer.events));
  // No offers at all is a valid answer, but a single offer without legs or events fails the whole
  // request.
  return read(withQuery(path, query), headers, UpsellAPIResponseSchema, 'UpsellAPIResponseSchema', hasLegs);
}

/**
 * Describes the reply without checking it, so nearly every field may be missing or null and gets
 * its default below.
 */
interface MovingLinesBody {
  active?: boolean | null;
  display?: boolean | null;
  linePrices?: {
    line?: number | null;
    active?: boolean | null;
    display?: boolean | null;
    selections?: { selectionType?: string; price?: { a?: number; d?: number; f?: string } | null }[] | null;
  }[];
}

/** The alternative lines of a market, or null when it has none. */
export async function fetchMovingLines(eventId: string, marketId: string): Promise<BetslipMovingLines | null> {
  const path = `v4/events/${pathSegment(eventId)}/markets/${pathSegment(marketId)}/moving-lines`;
  const body = (await getJson(resolveBetslipEndpoint(path), {})) as MovingLinesBody | null;
  // Covers an empty body as well. A list that is there but has no entries gives an object without
  // lines, not null.
  if (!Array.isArray(body?.linePrices)) return null;
  return {
    active: body.active ?? true,
    display: body.display ?? true,
    linePrices: body.linePrices.flatMap(({ line, active, display, selections }) =>
      line === undefined || line === null
        ? []
        : {
            line,
            active: active ?? true,
            display: display ?? true,
            selections: (selections ?? []).map(({ selectionType, price }) => {
              // A missing price leaves all three undefined, and the decimal becomes 0. With `a:
              // -110` and `d: 1.91` the result has "-110" and 1.91, next to the short fields.
              const { a, d, f } = price ?? {};
              return {
                selectionType: selectionType ?? '',
                price: { a, d, f, american: a?.toString(), decimal: d ?? 0, fractional: f },
              };
            }),
          },
    ),
  };
}

export function fetchRewardCreditsBalance() {
  const { externalId } = readBettingSession();
  // An unknown player leaves the segment empty, which the service refuses.
  const path = `v3/varantis/accounts/${externalId ? pathSegment(externalId) : ''}/rewards?betslip=true`;
  // The type is tested, not the value, so a balance of 0 is a good answer.
  return read(
    path,
    buildAuthHeaders(externalId),
    RewardCreditsBalanceSchema,
    'RewardCreditsBalanceSchema',
    ({ rewardCreditBalance }) => typeof rewardCreditBalance === 'number',
  );
}
