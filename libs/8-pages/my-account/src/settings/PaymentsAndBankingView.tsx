import { useQuery, useQueryClient } from '@tanstack/react-query';
import { trackPaymentsAndBankingViewed } from '@varantis/account-flow/analytics';
import { ViewFailed, ViewLayout } from '@varantis/account-flow/views';
import { cashierApi, getApiContextOrThrow } from '@varantis/cashier/api';
import { ownerOfRequest, useUser } from '@varantis/core-auth';
import { useApiUniverse } from '@varantis/core-jurisdiction';
import { createOutcomes } from '@varantis/core-networking';
import { platformNow, playerScope } from '@varantis/platform';
import { carryOut, FindingOut, MAY_TAKE_MS, useOpenRequest } from '@varantis/responsible-gaming/outcomes';
import { queryClient as sharedClient } from '@varantis/sportsbook-shared';
import { Callout } from '@varantis/ui/Callout';
import { Skeleton } from '@varantis/ui/Skeleton';
import { Body } from '@varantis/ui/Typography';
import { useEffect, useState } from 'react';
import { z } from 'zod';
import { SwitchRow } from './SwitchRow';

const CHANGE_WINDOW_MS = 24 * 3_600_000;

const KEY = ['payments-preferences'];
playerScope.register({ name: 'payments preferences', keys: [KEY] });

const readPreferences = () => cashierApi.getPaymentsPreferences(getApiContextOrThrow());

const lockChanges = createOutcomes<{ isLocked: boolean }, void>({
  name: 'withdrawal-lock',
  request: z.object({ isLocked: z.boolean() }),
  owner: ownerOfRequest,
  mayTakeMs: MAY_TAKE_MS,
  readRecord: async ({ isLocked }) =>
    (await readPreferences()).lockCancelWithdrawals === isLocked ? { done: undefined } : undefined,
  onLateOutcome: () => void sharedClient.invalidateQueries({ queryKey: KEY }),
});

const mayChange = (setAt: string | null | undefined) => !setAt || platformNow() - Date.parse(setAt) >= CHANGE_WINDOW_MS;

/** Whether the player can call a pending withdrawal back. Some lock that on purpose, so it changes once a day at most. */
export function PaymentsAndBankingView() {
  const playerId = useUser().user?.id;
  const universe = useApiUniverse();
  const queryClient = useQueryClient();
  const queryKey = [...KEY, universe, playerId];
  const { data, isError, refetch } = useQuery({
    queryKey,
    queryFn: readPreferences,
    enabled: Boolean(playerId && universe),
    staleTime: 0,
  });
  const { isLost, open } = useOpenRequest(lockChanges);
  const [hasFailed, setHasFailed] = useState(false);
  useEffect(() => trackPaymentsAndBankingViewed(), []);

  const toggle = async () => {
    if (!data || open) return;
    const isLocked = !data.lockCancelWithdrawals;
    setHasFailed(false);
    // What was asked for shows at once.
    queryClient.setQueryData(queryKey, { ...data, lockCancelWithdrawals: isLocked });
    try {
      const save = async () => void (await cashierApi.lockCancelWithdrawals(getApiContextOrThrow(), isLocked));
      await carryOut(lockChanges, 'lock', { isLocked }, save, 'Your choice about withdrawals was not saved');
    } catch {
      setHasFailed(true);
      // Also when the record can't be read again just now.
      queryClient.setQueryData(queryKey, data);
    }
    await queryClient.invalidateQueries({ queryKey: KEY });
  };

  if (isError && !data) return <ViewFailed onRetry={() => void refetch()} />;
  return (
    <ViewLayout>
      {isLost && (
        <FindingOut
          what="your choice was saved"
          isOverdue={open?.state === 'overdue'}
          advice="Check your connection, and look here again later."
        />
      )}
      {hasFailed && (
        <Callout
          announce
          status="negative"
          title="Something went wrong. Please try again."
          showDescription={false}
          showDismiss
          onClose={() => setHasFailed(false)}
          showPrimaryCta={false}
          showSecondaryCta={false}
        />
      )}
      {!data && <Skeleton width="100%" height={64} rounded="md" />}
      {data && (
        <SwitchRow
          label="Cancel Pending Withdrawals"
          description="Allows you to cancel a withdrawal that is currently pending."
          size="sm"
          selected={!data.lockCancelWithdrawals}
          disabled={!mayChange(data.lockCancelWithdrawalsSetAt)}
          isDimmed={open !== undefined}
          onToggle={() => void toggle()}
        />
      )}
      <Body size="md-bold" className="mt-md">
        Please note that once you make your selection, you will not be able to change it for 24 hours.
      </Body>
    </ViewLayout>
  );
}
