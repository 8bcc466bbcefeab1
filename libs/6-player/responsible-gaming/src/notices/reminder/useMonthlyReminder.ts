import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useUser } from '@varantis/core-auth';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { DOMAIN, monitoring } from '@varantis/core-monitoring';
import { useEnableRGLossLimitsFlag, useFlag } from '@varantis/feature-flags';
import { platformNow, playerScope } from '@varantis/platform';
import { askAgain } from '../../askAgain';
import {
  fetchAcknowledgedAt,
  fetchHasAnyActiveLimits,
  fetchHasCompletedDeposit,
  postRgAcknowledgement,
} from './reminderApi';
import { isAcknowledgedRecently } from './reminderRules';

const KEY = 'rg-monthly-reminder';
playerScope.register({ name: KEY, keys: [[KEY]] });

/** Decided once for each login and jurisdiction; what the player changes afterwards neither opens nor closes it. */
export function useMonthlyReminder(isInCSAFlow: boolean) {
  const playerId = useUser().user?.id ?? '';
  const code = useCurrentJurisdiction().jurisdictionCode?.toLowerCase() ?? '';
  const isEnabled = useFlag('ff_vrnPamRgMonthlyReminder').value;
  const hasLossLimits = useEnableRGLossLimitsFlag();
  const queryClient = useQueryClient();
  const queryKey = [KEY, code, playerId];

  const { data: isOpen = false } = useQuery({
    queryKey,
    queryFn: async () => {
      // Massachusetts wants it before the first deposit, whatever else holds.
      if (code === 'ma' && !(await fetchHasCompletedDeposit(code, playerId))) return true;
      if (isAcknowledgedRecently(await fetchAcknowledgedAt(code, playerId), platformNow())) return false;
      return !(await fetchHasAnyActiveLimits(code, playerId, hasLossLimits));
    },
    enabled: isEnabled && !isInCSAFlow && Boolean(playerId && code),
    staleTime: Infinity,
    gcTime: Infinity,
    ...askAgain,
  });

  return {
    // What it waits for may also come up after the decision.
    isOpen: isOpen && !isInCSAFlow,
    /** Until the next login. */
    close: (): void => void queryClient.setQueryData(queryKey, false),
    /** For a month. Without a record of it the reminder comes again with the next login. */
    acknowledge: (): void => {
      postRgAcknowledgement(code, playerId).catch((error: unknown) =>
        monitoring.captureError(error, {
          domain: DOMAIN.RESPONSIBLE_GAMING,
          metric: 'monthly_reminder.acknowledge_error',
        }),
      );
    },
  };
}
