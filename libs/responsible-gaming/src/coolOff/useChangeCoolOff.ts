/*
 * Creates, extends and deletes a cool-off from React, and reads the lengths on offer. The three
 * change hooks run through `useCoolOffChange`, which fills in jurisdiction and player, sends the
 * request and refreshes the status query after success and failure alike, so what is shown follows
 * the server's record. Failures go to monitoring under a metric that names the change.
 */
import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { useUser } from '@varantis/core-auth';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { DOMAIN, monitoring } from '@varantis/core-monitoring';

import {
  controlledCreateCoolOff,
  controlledDeleteCoolOff,
  controlledExtendCoolOff,
} from '../controlled-responsible-gaming';
import { trackCoolOffSuccess } from './coolOffEvents';
import { fetchAndParseCoolOffOptions } from './exclusionOptions';
import { COOL_OFF_QUERY_KEYS } from './useCoolOffStatus';

type Change = 'create' | 'extend' | 'delete';

const report = (error: unknown, metric: string, context?: string): void =>
  monitoring.captureError(error, { domain: DOMAIN.RESPONSIBLE_GAMING, metric: `cool_off.${metric}`, context });

/** The period is an ISO 8601 duration in days. */
export const submitCoolOff = (jurisdictionCode: string, playerId: string, period: string): Promise<void> =>
  controlledCreateCoolOff(jurisdictionCode, playerId, { exclusionPeriod: { type: 'cool-off', period } });
/**
 * The argument is the whole body of the request here, whereas `submitCoolOff` wraps a bare period
 * itself.
 */
export const submitExtendCoolOff = controlledExtendCoolOff;
export const submitDeleteCoolOff = controlledDeleteCoolOff;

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
        // Thrown again so that reporting does not swallow the failure: the query has to end in its
        // error state. As it does not retry, one failed load makes one report.
        throw error;
      }
    },
    enabled: Boolean(jurisdictionCode),
    retry: false,
    staleTime: Infinity,
  });
}

/**
 * `onDone` runs only after success and before the status is read again. The type of `argument` is
 * what the caller hands to `mutate`.
 */
function useCoolOffChange<Argument>(
  change: Change,
  submit: (jurisdictionCode: string, playerId: string, argument: Argument) => Promise<void>,
  onDone?: (argument: Argument) => void,
) {
  const { jurisdictionCode } = useCurrentJurisdiction();
  const playerId = useUser().user?.id ?? '';
  const queryClient = useQueryClient();
  return useMutation({
    mutationFn: async (argument: Argument) => {
      // Thrown inside the mutation, so a missing jurisdiction reaches `onError` and is reported
      // like a failed request.
      if (!jurisdictionCode) throw new Error(`Jurisdiction is required to ${change} cool-off`);
      await submit(jurisdictionCode, playerId, argument);
    },
    onSuccess: (_nothing, argument) => {
      onDone?.(argument);
      // Done once the new status is there: until then the page would go on offering what is over.
      return queryClient.invalidateQueries({ queryKey: COOL_OFF_QUERY_KEYS.status });
    },
    onError: async (error, argument) => {
      // A string is reported as it is and an object as JSON: creating with `P7D` adds `,
      // period=P7D`. A deletion has no argument worth naming.
      const period =
        change === 'delete' ? '' : `, period=${typeof argument === 'string' ? argument : JSON.stringify(argument)}`;
      report(error, `${change}_error`, `jurisdiction=${jurisdictionCode}${period}`);
      // Only the response may have been lost, and a second try would make the break longer.
      await queryClient.invalidateQueries({ queryKey: COOL_OFF_QUERY_KEYS.status });
    },
  });
}

/**
 * Everything but the digits is dropped, so `P7D` is tracked as 7. This holds only for periods in
 * days: `P1W` would be tracked as 1.
 */
export const useCreateCoolOff = () =>
  useCoolOffChange('create', submitCoolOff, (period) => trackCoolOffSuccess(Number(period.replace(/\D/g, ''))));
export const useExtendCoolOff = () => useCoolOffChange<object>('extend', submitExtendCoolOff);
/**
 * `submitDeleteCoolOff` takes two parameters, so the argument passed on as a third is ignored.
 */
export const useDeleteCoolOff = () => useCoolOffChange<void>('delete', submitDeleteCoolOff);
