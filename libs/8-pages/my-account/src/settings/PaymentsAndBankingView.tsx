/*
 * Shows and changes whether a pending withdrawal can be cancelled. The preferences come from a
 * query, and a tap writes the new value into its cache before the cashier is called through
 * `carryOut`. A failure puts the old record back and shows a callout; either way the query is then
 * invalidated, so that the server's record has the last word. A request in `lockChanges` that is
 * still open dims the switch and blocks another change.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { trackPaymentsAndBankingViewed } from '@varantis/account-flow/analytics';
import { ViewFailed, ViewLayout } from '@varantis/account-flow/views';
import { cashierApi, getApiContextOrThrow } from '@varantis/cashier/api';
import { useUser } from '@varantis/core-auth';
import { useApiUniverse } from '@varantis/core-jurisdiction';
import { platformNow } from '@varantis/platform';
import { carryOut, FindingOut, useOpenRequest } from '@varantis/responsible-gaming/outcomes';
import { REQUEST_RULES } from '@varantis/sportsbook-shared/queries';
import { Callout } from '@varantis/ui/Callout';
import { Skeleton } from '@varantis/ui/Skeleton';
import { Body } from '@varantis/ui/Typography';
import { useEffect, useState } from 'react';
import { KEY, lockChanges, readPreferences, UNMADE } from './lockChanges';
import { SwitchRow } from './SwitchRow';

const CHANGE_WINDOW_MS = 24 * 3_600_000;

/**
 * No time on record means that the choice is free. A choice made 23 hours ago gives 82,800,000 ms,
 * less than the window's 86,400,000, so it stays fixed; at exactly 24 hours it may change. A time
 * that can't be parsed gives NaN, which fails the comparison and keeps the switch disabled.
 */
const mayChange = (setAt: string | null | undefined) => !setAt || platformNow() - Date.parse(setAt) >= CHANGE_WINDOW_MS;

/** Whether the player can call a pending withdrawal back. Some lock that on purpose, so it changes once a day at most. */
export function PaymentsAndBankingView() {
  const playerId = useUser().user?.id;
  const universe = useApiUniverse();
  const queryClient = useQueryClient();
  // Universe and player are part of the key, so that one player's record is never shown for
  // another. The shared start lets an invalidation of `KEY` reach all of them.
  const queryKey = [...KEY, universe, playerId];
  const { data, isError, refetch } = useQuery({
    ...REQUEST_RULES,
    queryKey,
    queryFn: readPreferences,
    enabled: Boolean(playerId && universe),
    staleTime: 0,
  });
  const { isLost, open } = useOpenRequest(lockChanges);
  const [hasFailed, setHasFailed] = useState(false);
  useEffect(() => trackPaymentsAndBankingViewed(), []);

  const toggle = async () => {
    // Without a record there is nothing to turn around, and an open request has to end before the
    // next one starts.
    if (!data || open) return;
    // The switch shows the opposite of the lock: it is on while `lockCancelWithdrawals` is false,
    // so turning it off asks for a lock of true.
    const isLocked = !data.lockCancelWithdrawals;
    setHasFailed(false);
    // What was asked for shows at once.
    queryClient.setQueryData(queryKey, { ...data, lockCancelWithdrawals: isLocked });
    try {
      const save = async () => void (await cashierApi.lockCancelWithdrawals(getApiContextOrThrow(), isLocked));
      await carryOut(lockChanges, 'lock', { isLocked }, save, UNMADE);
    } catch {
      // `data` is still the record from the render in which the tap was made, not the value
      // written above, so it can serve as the way back.
      setHasFailed(true);
      // Also when the record can't be read again just now.
      queryClient.setQueryData(queryKey, data);
    }
    // The early write changes only the lock and leaves `lockCancelWithdrawalsSetAt` as it was. The
    // new time, and with it the 24-hour wait, comes in with this read.
    await queryClient.invalidateQueries({ queryKey: KEY });
  };

  // A failed refresh doesn't hide a record that is already there.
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
