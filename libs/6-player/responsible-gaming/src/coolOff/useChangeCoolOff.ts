import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { ownerOfRequest, useUser } from '@varantis/core-auth';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { DOMAIN, monitoring } from '@varantis/core-monitoring';
import { createOutcomes, NobodyWaitsError, sendInTurn, type OutcomeCall } from '@varantis/core-networking';
import { useIsShown } from '@varantis/platform';
import { queryClient as sharedClient } from '@varantis/sportsbook-shared';
import { z } from 'zod';

import {
  controlledCreateCoolOff,
  controlledDeleteCoolOff,
  controlledExtendCoolOff,
} from '../controlled-responsible-gaming';
import { carryOut, MAY_TAKE_MS, readSoon, tellRefused, tellWhatHolds } from '../outcomes';
import { trackCoolOffSuccess } from './coolOffEvents';
import { COOL_OFF_STATE, deriveCoolOffState, type CoolOffStatus } from './coolOffState';
import { fetchAndParseCoolOffOptions } from './exclusionOptions';
import { COOL_OFF_QUERY_KEYS, fetchCoolOffStatusForPlayer } from './useCoolOffStatus';

const ChangeSchema = z.enum(['create', 'extend', 'delete']);
type Change = z.output<typeof ChangeSchema>;

const RequestSchema = z.object({
  change: ChangeSchema,
  jurisdictionCode: z.string(),
  playerId: z.string(),
  wish: z.string(),
  /** When the cool-off on record ended before the change. */
  endBefore: z.string().nullable(),
});

type Request = z.output<typeof RequestSchema>;

const UNMADE = 'Your Cool Off has not changed';

/**
 * Whether a change waits for the one that is still open. A second extension would be added to that one, and to put away
 * the last break late would end the next one. A start waits for nothing else, nor does anything wait once nobody can
 * tell what became of the open one.
 */
export function mustWait(open: { state: string; request: Request } | undefined, change: Change): boolean {
  if (!open || open.state === 'overdue') return false;
  return change !== 'create' || open.request.change === 'delete';
}

/** The record shows a change by its end, which moves with each, also when the break is over by now. */
export const coolOffChanges = createOutcomes<Request, void>({
  name: 'cool-off',
  request: RequestSchema,
  owner: ownerOfRequest,
  mayTakeMs: MAY_TAKE_MS,
  mayRepeat: ({ change }): boolean => !mustWait(Object.values(coolOffChanges.open$.peek())[0], change),
  readRecord: async ({ change, jurisdictionCode, playerId, endBefore }) => {
    const record = await fetchCoolOffStatusForPlayer(jurisdictionCode, playerId);
    const hasMoved = !(Date.parse(record.exclusionEnd ?? '') <= Date.parse(endBefore ?? ''));
    const isOnRecord = deriveCoolOffState(record) !== COOL_OFF_STATE.NOT_EXCLUDED;
    if (change === 'delete') return isOnRecord ? undefined : { done: undefined };
    return isOnRecord && hasMoved ? { done: undefined } : undefined;
  },
  onLateOutcome: (outcome) => {
    if (outcome.request.change !== 'delete') tellWhatHolds(outcome, UNMADE);
    void sharedClient.invalidateQueries({ queryKey: COOL_OFF_QUERY_KEYS.status });
  },
});

const report = (error: unknown, metric: string, context?: string): void =>
  monitoring.captureError(error, { domain: DOMAIN.RESPONSIBLE_GAMING, metric: `cool_off.${metric}`, context });

/** The period is an ISO 8601 duration in days. */
const submitCoolOff = (jurisdictionCode: string, playerId: string, period: string): Promise<void> =>
  controlledCreateCoolOff(jurisdictionCode, playerId, { exclusionPeriod: { type: 'cool-off', period } });
const submitExtendCoolOff = controlledExtendCoolOff;
const submitDeleteCoolOff = controlledDeleteCoolOff;

/** The lengths on offer, in days. */
export function useCoolOffConfig() {
  const { jurisdictionCode } = useCurrentJurisdiction();
  return useQuery({
    queryKey: [...COOL_OFF_QUERY_KEYS.config, jurisdictionCode],
    queryFn: async () => {
      try {
        return await fetchAndParseCoolOffOptions(jurisdictionCode ?? '');
      } catch (error) {
        report(error, 'config_error');
        throw error;
      }
    },
    enabled: Boolean(jurisdictionCode),
    retry: false,
    staleTime: Infinity,
  });
}

function useCoolOffChange<Argument>(
  change: Change,
  submit: (jurisdictionCode: string, playerId: string, argument: Argument) => Promise<void>,
  onDone?: (argument: Argument) => void,
) {
  const { jurisdictionCode } = useCurrentJurisdiction();
  const playerId = useUser().user?.id ?? '';
  const queryClient = useQueryClient();
  const isShown = useIsShown();
  const recordKey = [...COOL_OFF_QUERY_KEYS.status, jurisdictionCode, playerId];
  return useMutation({
    mutationFn: async (argument: Argument) => {
      if (!jurisdictionCode) throw new Error(`Jurisdiction is required to ${change} cool-off`);
      const endBefore = queryClient.getQueryData<CoolOffStatus>(recordKey)?.exclusionEnd ?? null;
      const request = { change, jurisdictionCode, playerId, wish: JSON.stringify(argument ?? null), endBefore };
      const call: OutcomeCall<void> = async (_beginAnew, isWanted) => {
        if (change !== 'create') {
          // Another request, tab or phone may have changed it. Without an answer, the longer break comes first.
          const now = await readSoon(fetchCoolOffStatusForPlayer(jurisdictionCode, playerId));
          if (!isWanted()) throw new NobodyWaitsError();
          const isAsRead = now ? now.exclusionEnd === endBefore : change === 'extend';
          // Then there is no notice to put away, either.
          if (now && !isAsRead && change === 'delete') return;
          if (!isAsRead) throw new Error('The Cool Off is not the one that the player has read of');
        }
        return submit(jurisdictionCode, playerId, argument);
      };
      if (change !== 'delete') return carryOut(coolOffChanges, 'cool-off', request, call, UNMADE);
      // Only puts a notice away: whoever has left the page needn't hear of it.
      const outcome = await sendInTurn(coolOffChanges, 'cool-off', request, call);
      if (outcome.state === 'failed') throw outcome.error;
    },
    onSuccess: async (_nothing, argument) => {
      onDone?.(argument);
      const status = { queryKey: COOL_OFF_QUERY_KEYS.status };
      // Done once the new status is there: until then the page would go on offering what is over.
      await queryClient.invalidateQueries(status);
      // The old one says that the player may bet. Without any, bets are held back.
      const isUnread = queryClient.getQueryState(recordKey)?.status === 'error';
      if (change === 'create' && isUnread) void queryClient.resetQueries(status);
    },
    onError: async (error, argument) => {
      if (change !== 'delete' && !isShown.current) tellRefused(error, UNMADE);
      const period =
        change === 'delete' ? '' : `, period=${typeof argument === 'string' ? argument : JSON.stringify(argument)}`;
      report(error, `${change}_error`, `jurisdiction=${jurisdictionCode}${period}`);
      await queryClient.invalidateQueries({ queryKey: COOL_OFF_QUERY_KEYS.status });
    },
  });
}

export const useCreateCoolOff = () =>
  useCoolOffChange('create', submitCoolOff, (period) => trackCoolOffSuccess(Number(period.replace(/\D/g, ''))));
export const useExtendCoolOff = () => useCoolOffChange<object>('extend', submitExtendCoolOff);
export const useDeleteCoolOff = () => useCoolOffChange<void>('delete', submitDeleteCoolOff);
