/*
 * Tells the player once about new tax-reportable winnings. A query asks whether there is anything
 * new and, if so, whether the latest prize is still being checked. Its cached answer is also the
 * open state of the overlay: closing the overlay by any of its ways overwrites that answer and
 * tells the server that the notice was seen.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { ACCOUNT_PATHS, openAccountMenu } from '@varantis/account-flow/menu';
import { useUser } from '@varantis/core-auth';
import { isCanadianRegion, useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { playerScope } from '@varantis/platform';
import { LAYER_Z_INDEX } from '@varantis/ui/Layer';
import { Overlay } from '@varantis/ui/Overlay';
import { fetchTRWLastSeen, fetchTRWRecords, patchTRWLastSeen } from '../winnings/taxReportableWinningsApi';

const KEY = 'trw-login-notice';
// Registers the first part of the query key. The key in use has the player's id behind it, so each
// player has an own entry in the cache.
playerScope.register({ name: KEY, keys: [[KEY]] });

/** Asked once for each login. A failure shows nothing: the winnings stand in the account all the same. */
function useTRWLoginNotification() {
  const playerId = useUser().user?.id ?? '';
  const { jurisdictionCode } = useCurrentJurisdiction();
  const queryClient = useQueryClient();
  const queryKey = [KEY, playerId];
  const { data } = useQuery({
    queryKey,
    queryFn: async () => {
      const code = jurisdictionCode ?? '';
      // The records are fetched when there is something new, so most of the work is spared
      // otherwise. A failure in either request leaves data undefined, and the overlay stays
      // closed.
      if (!(await fetchTRWLastSeen(code)).hasNewTRW) return { isOpen: false, isPending: false };
      const records = await fetchTRWRecords(code);
      // The last record decides about the text. With no records at all the notice still opens,
      // with the text for a prize that isn't pending.
      return { isOpen: true, isPending: records.at(-1)?.status === 'PendingDebtCheck' };
    },
    enabled: Boolean(playerId && jurisdictionCode) && !isCanadianRegion(jurisdictionCode),
    staleTime: Infinity,
    gcTime: Infinity,
  });
  return {
    isOpen: data?.isOpen ?? false,
    isPending: data?.isPending ?? false,
    dismiss: (): void => {
      // Closes the overlay at once by writing to the cache, without waiting for the server. As the
      // entry never goes stale or gets collected, it stays closed.
      queryClient.setQueryData(queryKey, { isOpen: false, isPending: false });
      // If this fails, nothing is shown, and the notice stays closed for as long as the cached
      // entry lives.
      if (jurisdictionCode) patchTRWLastSeen(jurisdictionCode).catch(() => undefined);
    },
  };
}

/** Tells of winnings that are reported to the tax authority. */
export function TRWLoginNotification() {
  const { isOpen, isPending, dismiss } = useTRWLoginNotification();
  return (
    <Overlay
      open={isOpen}
      mustBeRead
      onOpenChange={dismiss}
      size="lg"
      ctaInline={false}
      zIndex={LAYER_Z_INDEX.notice}
      dataQa="trw-login-notification"
      content={{
        title: 'You have tax-reportable winnings',
        body: isPending
          ? 'Your latest prize is being checked for outstanding debts, as the law asks, and is paid out after that. You find its tax form in your account.'
          : 'A prize that you have won is reported to the tax authority. You find its tax form in your account.',
        primaryCta: 'View details',
        primaryButton: {
          size: 'lg',
          // Dismisses first, so that the notice doesn't lie over the menu that opens next.
          onPress: () => {
            dismiss();
            openAccountMenu(ACCOUNT_PATHS.myAccount.taxWinnings);
          },
        },
        secondaryCta: 'OK',
        secondaryButton: { size: 'lg', onPress: dismiss },
      }}
    />
  );
}
