/*
 * Asks whether the player still has to confirm the deposit notice, sends that confirmation, and
 * turns the result into one view name. The answer lives in the query cache by jurisdiction and
 * player: a completed deposit makes it stale, and a saved confirmation overwrites it. An open chat
 * or limits form only matters while the answer says that the notice is required.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useUser } from '@varantis/core-auth';
import { getRegionPamBaseUrl } from '@varantis/core-buildtime-config';
import { completedDeposits$ } from '@varantis/cashier/store';
import { getCurrentApiUniverse, useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { DOMAIN, monitoring } from '@varantis/core-monitoring';
import { ApiGatewayClient } from '@varantis/core-networking';
import { liveChatState$, useLiveChat } from '@varantis/live-chat';
import { playerScope, useOneRun } from '@varantis/platform';
import { useValue } from '@varantis/state';
import { getHelpline } from '@varantis/ui/Disclaimer';
import { useEffect, useState } from 'react';
import { z } from 'zod';

import { askAgain } from '../askAgain';
import { DepositThresholdNotificationConfigs, type DepositThresholdViewName } from './thresholdTexts';

export const DepositThresholdSchema = z.object({ required: z.boolean() });

const QUERY_KEY = ['deposit-threshold'];
playerScope.register({ name: 'deposit-threshold', keys: [QUERY_KEY] });

interface Player {
  jurisdiction: string;
  playerId: string;
}

/**
 * The question (GET) and the confirmation (POST) share this address. Without a universe it throws,
 * which fails the query but becomes false in the confirmation, where it is called inside the try.
 */
function addressOf({ jurisdiction, playerId }: Player): string {
  const universe = getCurrentApiUniverse();
  if (!universe) throw new Error('Unable to detect universe');
  return `${getRegionPamBaseUrl(jurisdiction)}/payments/v1/${universe}/${playerId}/ack-ny-deposit`;
}

/** Never rejects: false means that the platform may not know of it. */
async function acknowledgeDepositThresholdReached(player: Player): Promise<boolean> {
  try {
    // An answer that is not ok also gives false, but is not reported here.
    return (await ApiGatewayClient.post(addressOf(player))).ok;
  } catch (error) {
    monitoring.captureError(error instanceof Error ? error : new Error('Unknown client-side error'), {
      domain: DOMAIN.ACCOUNT,
      metric: 'deposit_threshold.acknowledge_notification_error',
    });
    return false;
  }
}

/** Asked at login, and again after each deposit. */
export function useDepositThresholdNotification() {
  const { jurisdictionCode } = useCurrentJurisdiction();
  const playerId = useUser().user?.id ?? '';
  const player = { jurisdiction: jurisdictionCode ?? '', playerId };
  const queryClient = useQueryClient();
  const queryKey = [...QUERY_KEY, jurisdictionCode, playerId];
  const { data } = useQuery({
    queryKey,
    // A body without a boolean "required" fails the query. With no earlier answer data then stays
    // undefined, and the view is 'none'.
    queryFn: async () => DepositThresholdSchema.parse(await (await ApiGatewayClient.get(addressOf(player))).json()),
    enabled: Boolean(jurisdictionCode && playerId),
    staleTime: Infinity,
    ...askAgain,
  });

  const completedDeposits = useValue(completedDeposits$);
  // With an infinite staleTime the answer doesn't go stale by age, so a deposit has to invalidate
  // it. The short key matches by prefix, whatever jurisdiction and player follow it.
  useEffect(() => {
    if (completedDeposits > 0) void queryClient.invalidateQueries({ queryKey: QUERY_KEY });
  }, [completedDeposits, queryClient]);

  // The call reports failure as false, so it is turned into a throw for the run to count as
  // failed. On success the cache is written directly, which closes the notice without asking
  // again.
  const acknowledgement = useOneRun(async () => {
    if (!(await acknowledgeDepositThresholdReached(player))) throw new Error('The notice was not acknowledged');
    queryClient.setQueryData(queryKey, { required: false });
  });

  // Holds the player's id and not a flag, so a form left open by one player is not open for the
  // next.
  const [formFor, setFormFor] = useState<string | null>(null);
  const { openChat } = useLiveChat();
  const isChatOpen = useValue(liveChatState$.isChatOpen);
  // The chat is tested before the form, so closing it brings back whichever of the form and the
  // notice was there before.
  const viewOf = (): DepositThresholdViewName => {
    if (!data?.required) return 'none';
    if (isChatOpen) return 'liveChat';
    return formFor === playerId ? 'gamingLimitsForm' : 'notification';
  };

  return {
    currentView: viewOf(),
    saveAcknowledgement: {
      mutate: () => void acknowledgement.run(),
      isPending: acknowledgement.isRunning,
      isSuccess: data?.required === false,
      isError: acknowledgement.hasFailed,
      isLate: acknowledgement.isLate,
    },
    showGamingLimitsForm: () => setFormFor(playerId),
    hideGamingLimitsForm: () => setFormFor(null),
    showLiveChat: () => void openChat('deposit-threshold'),
  };
}

const { thresholdAmounts, gamblingHotlines } = DepositThresholdNotificationConfigs;

/**
 * wv gives 5000, and a jurisdiction without an entry of its own gets the default of 2500.
 */
export function useThresholdAmount(): number {
  const { jurisdictionCode } = useCurrentJurisdiction();
  return thresholdAmounts[jurisdictionCode ?? ''] ?? thresholdAmounts.default;
}

/**
 * Passes this notice's own table, in which la and ny have entries that replace the footer's.
 */
export function useGamblingHotline() {
  const { jurisdictionCode } = useCurrentJurisdiction();
  return getHelpline(jurisdictionCode, gamblingHotlines);
}
