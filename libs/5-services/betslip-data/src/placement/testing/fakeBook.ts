/*
 * Stands in for the betting back-end by spying on the gateway client's post and get, and sets up
 * the login and betslip that a placement starts from. A placement is recorded first, then takes
 * its answer from the list, and is booked under its idempotency key unless that answer throws
 * before. A booked bet that isn't referred also becomes a card in the open history, so a test can
 * lose a response and still have the bet found there.
 */
import { authState } from '@varantis/core-auth';
import { jurisdiction$ } from '@varantis/core-jurisdiction';
import * as Crypto from 'expo-crypto';
import { ApiGatewayClient, RequestFailedError, ResponseNotOKError } from '@varantis/core-networking';

import type { PlacementRequest } from '../../api';
import { betslipStore$ } from '../../store/betslipStore';
import type { StraightModel } from '../../store/models';
import { createSelectionModel } from '../../store/straights';

/** How the next request for a placement is answered. The last answer holds for all later ones. */
type Answer =
  | 'ok'
  | 'referred'
  /** Carried out, but the response never arrives. */
  | 'lost'
  | 'offline'
  /** Never answered, so that the client gives up. */
  | 'held'
  | { status: number; body?: unknown }
  | Promise<void>;

interface Post {
  path: string;
  key: string | undefined;
  body: PlacementRequest;
  atMs: number;
}

/**
 * Counted for the whole module, so that two books opened in one test file never hand out the same
 * key.
 */
let ids = 0;

/** A back-end that takes a bet once for each key, in place of the real one. */
export function openBook(answers: Answer[] = ['ok']) {
  const placed = new Map<string, { id: string; hasBetReferral: boolean }>();
  const posts: Post[] = [];
  const startedAt = Date.now();
  const cards: object[] = [];
  // The tests' own is always the same, and here every key is to differ.
  jest.spyOn(Crypto, 'randomUUID').mockImplementation(() => {
    ids += 1;
    return `00000000-0000-4000-8000-${String(ids).padStart(12, '0')}`;
  });

  jest.spyOn(ApiGatewayClient, 'post').mockImplementation(async (url, body, headers) => {
    const path = url.replace(/^.*\/sb\//, '');
    const key = headers?.['Idempotency-Key'];
    const request = JSON.parse(body || '{}');
    posts.push({ path, key, body: request, atMs: Date.now() - startedAt });
    if (path === 'bets/referral/accept') return Response.json({ bets: [{ id: 'b1' }] });
    if (path !== 'v2/bets') return Response.json({ bets: request.bets ?? [] });

    // Uses up the array that the caller passed. With ['lost', 'ok'] the first placement loses its
    // response, and the second and later ones get 'ok', which stays in the list.
    const answer = answers.length > 1 ? answers.shift()! : answers[0]!;
    // Thrown before anything is booked, so a repeat of the request places the bet for the first
    // time.
    if (answer === 'offline') throw new RequestFailedError(new TypeError('offline'), 'notSent');
    if (answer === 'held') {
      // A test has to move fake timers on by 30 seconds to get past this, or really wait for them.
      await new Promise((resolve) => setTimeout(resolve, 30_000));
      throw new RequestFailedError(Object.assign(new Error(), { name: 'TimeoutError' }));
    }
    // The test decides when the answer comes by settling its promise. Once resolved, the bet is
    // booked as for 'ok'; a rejection fails the request with nothing booked.
    if (answer instanceof Promise) await answer;
    else if (typeof answer === 'object') {
      throw new ResponseNotOKError(new Response(JSON.stringify(answer.body ?? {}), { status: answer.status }));
    }
    // A key that was seen before keeps its first id and referral flag: 'referred' and then 'ok'
    // for the same key is still a referral.
    if (!placed.has(key!)) {
      const id = `b${placed.size + 1}`;
      placed.set(key!, { id, hasBetReferral: answer === 'referred' });
      const [bet] = (request as PlacementRequest).bets;
      // Named leg by leg, as a card may be. The sandbox's own cards list them in one field.
      const parlayLegs = bet!.legs.map(({ selectionId }) => ({ selectionMetadata: { selectionId } }));
      const card = { id, parlayLegs, totalStake: bet!.stakePerLine, placedAt: new Date().toISOString() };
      if (answer !== 'referred') cards.push(card);
    }
    // Comes after the booking, so a retry with the same key gets the bet that is already there.
    if (answer === 'lost') throw new RequestFailedError(new TypeError('connection reset'));
    const { id, hasBetReferral } = placed.get(key!)!;
    return Response.json({ bets: hasBetReferral ? [] : [{ id }], hasBetReferral, correlationId: 'c1' });
  });

  const get = jest.spyOn(ApiGatewayClient, 'get').mockImplementation(async (url) => {
    // The same array that placements push to, so the history shows each new card at once. Settled
    // bets are always an empty list.
    if (url.includes('v2/bets/history')) return Response.json({ bets: url.includes('open') ? cards : [] });
    return Response.json({});
  });

  return { placed, posts, get, bets: () => posts.filter(({ path }) => path === 'v2/bets') };
}

/**
 * The middle one of the three parts of the session token, as in a JWT: JSON in Base64.
 */
const claims = (eid: string) => btoa(JSON.stringify({ eid, uni: 'bq-ms' }));

export function logIn(externalId = 'ext-1', playerId = 'player-1'): void {
  jurisdiction$.jurisdictionCode.set('ms');
  authState.assign({ sessionToken: `h.${claims(externalId)}.s`, playerId });
}

/**
 * The changes are spread last, so they win over the model's own values.
 */
export const straight = (selectionId: string, changes: Partial<StraightModel> = {}): StraightModel => ({
  ...createSelectionModel(
    {
      selectionId,
      marketId: `m-${selectionId}`,
      eventId: `e-${selectionId}`,
      selectionType: 'home',
      odds: { a: 150, d: 2.5, f: '3/2' },
      marketName: 'Spread',
      selectionName: 'Bulls',
      eventName: 'Nets at Bulls',
      sportId: 'basketball',
    },
    0,
  ),
  ...changes,
});

export function fillBetslip(...straights: StraightModel[]): void {
  betslipStore$.assign({
    straights,
    parlays: [],
    roundRobins: [],
    teaser: undefined,
    fullBetslipSegment: 'straight',
    oddsPreference: 'default',
    pendingPriceOrLineChange: false,
  });
}
