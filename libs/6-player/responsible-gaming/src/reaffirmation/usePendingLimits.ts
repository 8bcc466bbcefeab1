/*
 * Reads the looser limits that wait for a player's word from three services, and sends the
 * player's answer back to each. The lists live in the React Query cache under one shared key, and
 * both the rows on screen and the answers sent are made from them. An answer first checks whether
 * an opposite one that got lost has taken effect, then goes out once per kind through `carryOut`,
 * and at last has the lists read again. `reaffirmations` holds the open answers by kind outside
 * React, so they don't depend on a mounted screen.
 */
import { useMutation, useQuery, useQueryClient, type Query } from '@tanstack/react-query';
import { ownerOfRequest, useUser } from '@varantis/core-auth';
import { getRegionPamBaseUrl } from '@varantis/core-buildtime-config';
import { getCurrentApiUniverse, getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { ApiGatewayClient, createOutcomes, expectOwnAnswer } from '@varantis/core-networking';
import { playerScope } from '@varantis/platform';
import { queryClient as sharedClient } from '@varantis/sportsbook-shared';
import { useState } from 'react';
import { z } from 'zod';

import { trackReaffirmationError } from '../limits/limitEvents';
import { askAgain } from '../askAgain';
import { carryOut, MAY_TAKE_MS, readSoon, unmadeChange$ } from '../outcomes';
import {
  normalizePendingDepositLimitsList,
  normalizePendingSessionLimitsList,
  normalizePendingWagerLimitsList,
  PendingDepositLimitsSchema,
  PendingSessionLimitsSchema,
  PendingWagerLimitsSchema,
  pendingWagerPeriods,
  type PendingLimitRow,
} from './pendingLimits';

const UNKNOWN = 'unknown-jurisdiction-code';

/**
 * Where no jurisdiction or universe is known, the placeholder goes into the address, so building
 * one does not fail here.
 */
const addressOf = (path: (universe: string) => string): string => {
  const code = getCurrentJurisdiction()?.jurisdictionCode ?? UNKNOWN;
  return getRegionPamBaseUrl(code) + path(getCurrentApiUniverse() ?? UNKNOWN);
};

const deposits = (playerId: string, path: string) =>
  addressOf((universe) => `/payments/v1/${universe}/${playerId}/deposit-limits/${path}`);
const sessions = (playerId: string, path: string) =>
  addressOf((universe) => `/v2/session-limits/${universe}/customer/account-settings/${playerId}/login-limits/${path}`);
const wagers = (playerId: string, path = '') =>
  addressOf((universe) => `/wallet-limits/1/${universe}/${playerId}/confirmation${path}`);

/**
 * First part of each list's key. React Query matches keys by their beginning, so this one alone
 * reaches all three lists when they are refetched, invalidated or registered for a change of
 * player.
 */
const BASE_QUERY_KEY = 'limits-pending-reaffirmation';
playerScope.register({ name: 'pending-limits', keys: [[BASE_QUERY_KEY]] });

/**
 * `address` is a function so that it is worked out at each reading, with the jurisdiction of that
 * moment.
 */
function listQuery<Schema extends z.ZodType>(name: string, playerId: string, address: () => string, schema: Schema) {
  return {
    queryKey: [BASE_QUERY_KEY, name, { playerId }],
    // An answer of another shape makes `parse` throw, so the query fails and the malformed answer
    // does not get into the cache.
    queryFn: async (): Promise<z.output<Schema>> => schema.parse(await (await ApiGatewayClient.get(address())).json()),
    enabled: Boolean(playerId),
    staleTime: 30_000,
    ...askAgain,
  };
}

const depositList = (playerId: string) =>
  listQuery(
    'deposit-limits-list',
    playerId,
    () => deposits(playerId, 'pending-reaffirmation'),
    PendingDepositLimitsSchema,
  );
const sessionList = (playerId: string) =>
  listQuery(
    'session-limits-list',
    playerId,
    () => sessions(playerId, 'waiting-for-approval'),
    PendingSessionLimitsSchema,
  );
const wagerList = (playerId: string) =>
  listQuery('wager-limits-list', playerId, () => wagers(playerId), PendingWagerLimitsSchema);

/** Every looser limit that waits for the player's word. A list that could not be read adds nothing. */
export function useLimitsNeedingReaffirmation(): { data: PendingLimitRow[] } {
  const playerId = useUser().user?.id ?? '';
  const { data: pendingDeposits } = useQuery(depositList(playerId));
  const { data: pendingWagers } = useQuery(wagerList(playerId));
  const { data: pendingSessions } = useQuery(sessionList(playerId));
  return {
    data: [
      ...normalizePendingDepositLimitsList(pendingDeposits),
      ...normalizePendingWagerLimitsList(pendingWagers),
      ...normalizePendingSessionLimitsList(pendingSessions),
    ],
  };
}

interface Answer {
  didAcceptNewLimits: boolean;
}

const RequestSchema = z.object({
  playerId: z.string(),
  kind: z.enum(['deposit', 'wager', 'session']),
  didAcceptNewLimits: z.boolean(),
});
type Kind = z.output<typeof RequestSchema>['kind'];

/**
 * Calls `queryFn` directly and so goes past the cache: a record must say what the service holds
 * now, not what was on screen. A failed reading rejects, and so can't be taken for an empty list.
 */
const rowsOf: Record<Kind, (playerId: string) => Promise<PendingLimitRow[]>> = {
  deposit: async (playerId) => normalizePendingDepositLimitsList(await depositList(playerId).queryFn()),
  wager: async (playerId) => normalizePendingWagerLimitsList(await wagerList(playerId).queryFn()),
  session: async (playerId) => normalizePendingSessionLimitsList(await sessionList(playerId).queryFn()),
};

const UNMADE = 'Your answer about your limits was not saved';
const SAVED_BEFORE = 'Your first answer was saved before you chose otherwise.';
/**
 * This title and the two below differ from `UNMADE`. `carryOut` takes a message down when a change
 * with the same title is done, so these stay up while the new answer goes through.
 */
const ACCEPTED_BEFORE = {
  title: 'You have accepted higher limits',
  body: `${SAVED_BEFORE} You can lower your limits at any time under “Responsible Gaming”.`,
};
const KEPT_BEFORE = {
  title: 'You have kept your limits',
  body: `${SAVED_BEFORE} You can ask for higher ones under “Responsible Gaming”.`,
};
const UNKNOWN_BEFORE = {
  title: 'Please check your limits',
  body: 'Your first answer may have been saved before you chose otherwise. “Responsible Gaming” shows the limits that hold.',
};

/** What has been answered is asked no more. */
export const reaffirmations = createOutcomes<z.output<typeof RequestSchema>, void>({
  name: 'limit-reaffirmation',
  request: RequestSchema,
  owner: ownerOfRequest,
  mayTakeMs: MAY_TAKE_MS,
  // Lets a new answer take the place of an open one of its kind instead of waiting for it.
  // `isTooLate` covers what that leaves open: whether the first was saved already.
  mayRepeat: () => true,
  // No rows left means that this kind has been answered, though not which way. Rows that are still
  // there prove nothing yet, since the answer may be on its way.
  readRecord: async ({ playerId, kind }) =>
    (await rowsOf[kind](playerId)).length === 0 ? { done: undefined } : undefined,
  // Runs outside any component, hence the shared client and not the one from the hook.
  onLateOutcome: () => void sharedClient.invalidateQueries({ queryKey: [BASE_QUERY_KEY] }),
});

/** `prepare` gives the call, or nothing where nothing waits for an answer. */
function useAnswer(kind: Kind, prepare: (playerId: string, answer: Answer) => (() => Promise<Response>) | undefined) {
  const playerId = useUser().user?.id;
  return useMutation({
    mutationFn: async (answer: Answer) => {
      if (!playerId) throw new Error('A player is required to confirm limits');
      // Called before anything is sent, so the answer is fixed to the list as cached at the press,
      // even if `carryOut` sends it later.
      const call = prepare(playerId, answer);
      // A kind without pending limits counts as answered, and no open request is made for it.
      if (!call) return;
      await carryOut(
        reaffirmations,
        kind,
        { playerId, kind, ...answer },
        async () => expectOwnAnswer(await call()),
        UNMADE,
      );
    },
  });
}

/** Answers for all kinds at once, each by its own service. It answers what was shown, and nothing else. */
export function useReaffirmPendingLimits() {
  const queryClient = useQueryClient();
  // Takes a whole list query but uses only its key; `queryFn` is there to give the type. It starts
  // no request, and gives undefined for a list that was never read.
  const cached = <Data>({ queryKey }: { queryKey: readonly unknown[]; queryFn: () => Promise<Data> }) =>
    queryClient.getQueryData<Data>(queryKey);

  const deposit = useAnswer('deposit', (playerId, { didAcceptNewLimits }) => {
    const action = didAcceptNewLimits ? 'Accept' : 'Reject';
    // Each limit goes back with its own value and the choice: a daily one of 500 that is accepted
    // becomes period 'daily', value 500, action 'Accept'.
    const limits = (cached(depositList(playerId))?.pending ?? []).map(({ period, value }) => ({
      period,
      value,
      action,
    }));
    return limits.length > 0
      ? () => ApiGatewayClient.post(deposits(playerId, 'reaffirm'), JSON.stringify(limits))
      : undefined;
  });
  const wager = useAnswer('wager', (playerId, { didAcceptNewLimits }) => {
    // Here the body holds only the names of the periods; the choice is in the address.
    const periods = pendingWagerPeriods(cached(wagerList(playerId)));
    const address = wagers(playerId, didAcceptNewLimits ? '/accept' : '/reject');
    return periods.length > 0 ? () => ApiGatewayClient.patch(address, JSON.stringify(periods)) : undefined;
  });
  const session = useAnswer('session', (playerId, { didAcceptNewLimits }) => {
    // Uses the same function as the rows on screen, so a wish less than a day old, which is not
    // asked about yet, is not answered either.
    const rows = normalizePendingSessionLimitsList(cached(sessionList(playerId)));
    const body = JSON.stringify({ approved: didAcceptNewLimits });
    return rows.length > 0
      ? () => ApiGatewayClient.patch(sessions(playerId, 'approve-pending-limit'), body)
      : undefined;
  });
  const all = [deposit, wager, session];
  const [isChecking, setIsChecking] = useState(false);

  /**
   * Whether an answer that got lost was saved, in part at least: only what still waits can be answered otherwise.
   * Undefined where nobody can tell soon: the other answer goes out all the same, or the lost one would come first.
   */
  const isTooLate = async (didAcceptNewLimits: boolean): Promise<boolean | undefined> => {
    const open = Object.values(reaffirmations.open$.peek());
    // An open answer with the same choice is no conflict, as sending it again asks for the same
    // thing.
    const other = open.find(({ request }) => request.didAcceptNewLimits !== didAcceptNewLimits);
    if (!other) return false;
    const { playerId } = other.request;
    const count = () =>
      normalizePendingDepositLimitsList(cached(depositList(playerId))).length +
      normalizePendingWagerLimitsList(cached(wagerList(playerId))).length +
      normalizePendingSessionLimitsList(cached(sessionList(playerId))).length;
    // Must be counted before the refetch, which replaces the cached lists that `count` reads.
    const shown = count();
    setIsChecking(true);
    // A list that was never read has nothing to answer.
    const lists = { queryKey: [BASE_QUERY_KEY], predicate: ({ state }: Query) => state.data !== undefined };
    // Without `throwOnError` a refetch that failed would resolve as well and pass for a fresh
    // reading. `readSoon` turns a failure, or more than five seconds, into undefined.
    const isRead = await readSoon(queryClient.refetchQueries(lists, { throwOnError: true }).then(() => true));
    setIsChecking(false);
    // Fewer rows than before mean that some were answered: 3 shown and 1 left gives true, 3 and 3
    // gives false. An undefined `isRead` is passed on as it is, and `answer` treats it differently
    // from false.
    return isRead && count() < shown;
  };

  /** True when every answer has arrived, and holds. */
  const answer = async (didAcceptNewLimits: boolean): Promise<boolean> => {
    // Marked before the wait, in which the player may change. The answer must not go out for the
    // next one.
    const player = playerScope.mark();
    const isLate = await isTooLate(didAcceptNewLimits);
    if (!playerScope.isCurrent(player)) return false;
    // The earlier answer was the opposite of this one: whoever accepts now had first kept the old
    // limits.
    if (isLate) unmadeChange$.set(didAcceptNewLimits ? KEPT_BEFORE : ACCEPTED_BEFORE);
    else if (isLate === undefined) unmadeChange$.set(UNKNOWN_BEFORE);
    // Waits for each kind to end, whatever the others do. `Promise.all` would reject at the first
    // failure, while other answers were still on their way.
    const results = await Promise.allSettled(all.map((one) => one.mutateAsync({ didAcceptNewLimits })));
    const hasFailed = results.some(({ status }) => status === 'rejected');
    if (hasFailed) trackReaffirmationError(new Error('Limit reaffirmation failed'));
    // Done after a failure too, since some kinds may have been saved. Those then leave the list,
    // and only the rest is asked again.
    await queryClient.invalidateQueries({ queryKey: [BASE_QUERY_KEY] });
    // When the first answer was saved, or may have been, this is false even if each call went
    // through, so the caller does not report the new choice as the one that holds.
    return !hasFailed && isLate === false;
  };
  return {
    accept: () => answer(true),
    reject: () => answer(false),
    /** Before another answer goes out. */
    isChecking,
    isSettled: all.every(({ isSuccess, isError }) => isSuccess || isError),
    isPending: all.some(({ isPending }) => isPending),
  };
}
