/*
 * Talks to the reminder service and works out how much a player has staked. The interval is read,
 * stored and acknowledged under one base address, while the transaction histories come from a
 * regional one. Answers with an interval or transactions go through a schema before use, so one of
 * the wrong shape rejects instead of giving a wrong number. The wager total joins two histories
 * that differ in unit, cents for the sportsbook and dollars for the casino, and gives cents.
 */
import { getGlobalPamBaseUrl, getRegionPamBaseUrl } from '@varantis/core-buildtime-config';
import { ApiGatewayClient, ResponseNotOKError } from '@varantis/core-networking';
import { DollarsSchema, WholeNumberSchema } from '@varantis/core-networking/answers';
import { dollarsToCents, platformNow } from '@varantis/platform';
import { z } from 'zod';

import { CASINO_JURISDICTIONS } from './realityCheckRules';

/**
 * A missing, negative or fractional interval fails the parse, because the reminder depends on it,
 * while the other fields fall back to null.
 */
export const RealityCheckIntervalSchema = z.object({
  /** Minutes; 0 for no reminder. */
  interval: z.int().nonnegative(),
  // For reports alone: nobody loses their reminder for one of these.
  globalId: z.string().nullish().catch(null),
  playerId: z.string().nullish().catch(null),
  universe: z.string().nullish().catch(null),
  created_by: z.string().nullish().catch(null),
  created_at: z.string().nullish().catch(null),
});

type RealityCheckInterval = z.output<typeof RealityCheckIntervalSchema>;

/** Cents. */
const SportsbookTransactionsSchema = z.array(z.object({ transactionType: z.string(), amount: WholeNumberSchema }));
/** Dollars. */
const CasinoTransactionsSchema = z.object({
  dataset: z.array(z.object({ transactionType: z.string(), amount: DollarsSchema })).nullish(),
  /** Where the next page begins; none on the last. */
  paginationDateTime: z.string().nullish(),
});

interface PlayerIds {
  globalId: string;
  playerId: string;
  universe: string;
}

const at = (jurisdictionCode: string, path: string) =>
  `${getGlobalPamBaseUrl(jurisdictionCode)}/reality-check/v1/${path}`;

const historyAt = (jurisdictionCode: string, path: string) =>
  `${getRegionPamBaseUrl(jurisdictionCode)}/ui-gateway/transaction-history/api/${path}`;

/** A player who never chose one has the default, which is none. */
export async function fetchRealityCheckInterval(jurisdictionCode: string, globalId: string) {
  const none: RealityCheckInterval = {
    globalId,
    playerId: '',
    universe: '',
    interval: 0,
    created_by: 'SYSTEM',
    created_at: '',
  };
  try {
    const response = await ApiGatewayClient.get(at(jurisdictionCode, `interval/${globalId}`));
    // A 204 has no body, so it must be caught before json() is called.
    return response.status === 204 ? none : RealityCheckIntervalSchema.parse(await response.json());
  } catch (error) {
    // A 404 also means that nothing is stored. Other failures are thrown on, or a passing fault
    // would look like a player without a reminder.
    if (error instanceof ResponseNotOKError && error.response.status === 404) return none;
    throw error;
  }
}

export async function setRealityCheckInterval(jurisdictionCode: string, body: PlayerIds & { interval: number }) {
  const response = await ApiGatewayClient.post(at(jurisdictionCode, 'interval'), JSON.stringify(body));
  // The shape of this answer is not checked; the save hook ignores it and goes on with the
  // interval it sent.
  return response.json() as Promise<unknown>;
}

export async function acknowledgeKeepPlaying(jurisdictionCode: string, body: PlayerIds & { sId: string }) {
  await ApiGatewayClient.post(at(jurisdictionCode, 'ack'), JSON.stringify(body));
}

async function fetchSportsbookTransactions(code: string, universe: string, playerId: string, from: string, to: string) {
  const address = historyAt(code, `v0/${universe}/player/${playerId}?from=${from}&to=${to}`);
  return SportsbookTransactionsSchema.parse(await (await ApiGatewayClient.get(address)).json());
}

/** An evening of quick rounds fills several pages, the newest first. */
async function fetchCasinoTransactions(code: string, from: string, to: string) {
  const all = [];
  // Undefined for the first request, which therefore carries no cursor. From then on it holds the
  // cursor of the page before, and a page without one ends the loop after its rows are added.
  let next: string | null | undefined;
  do {
    const before = next && `&transactionDateTime=${encodeURIComponent(next)}`;
    const address = historyAt(code, `v1/player/igaming?from=${from}&to=${to}&pageSize=2000${before ?? ''}`);
    const page = CasinoTransactionsSchema.parse(await (await ApiGatewayClient.get(address)).json());
    // One that leads no further back is the same once more, and would count twice.
    const isFurther = !next || !page.paginationDateTime || Date.parse(page.paginationDateTime) < Date.parse(next);
    // Leaves before the push, so that a repeated page adds nothing; an empty page ends the reading
    // as well.
    if (!isFurther || !page.dataset?.length) break;
    all.push(...page.dataset);
    next = page.paginationDateTime;
  } while (next);
  return all;
}

/** What was staked since a moment, in cents. */
export async function fetchWagerTotal(jurisdictionCode: string, universe: string, playerId: string, since: number) {
  // Both histories get the same two moments, so they cover the same span. An invalid since makes
  // toISOString throw, and the total rejects.
  const [from, to] = [new Date(since).toISOString(), new Date(platformNow()).toISOString()];
  // The type has to be given in lower case, as only the transaction's side is converted. Stakes
  // may come as negative amounts, so -2500 and 1000 add up to 3500.
  const total = (transactions: readonly { transactionType: string; amount: number }[], type: string) =>
    transactions
      .filter(({ transactionType }) => transactionType.toLowerCase() === type)
      .reduce((sum, { amount }) => sum + Math.abs(amount), 0);

  // A failure in either history rejects the whole total, so a partial sum is never passed off as
  // the amount wagered.
  const bets = total(await fetchSportsbookTransactions(jurisdictionCode, universe, playerId, from, to), 'betplaced');
  if (!CASINO_JURISDICTIONS.includes(jurisdictionCode)) return bets;
  const rounds = await fetchCasinoTransactions(jurisdictionCode, from, to);
  // Converted before adding: 3500 cents of bets and 3 dollars of rounds give 3500 + 300 = 3800.
  return bets + dollarsToCents(total(rounds, 'bet'));
}
