import { useQuery, useQueryClient, type QueryClient } from '@tanstack/react-query';
import {
  getEmailPreferences,
  patchEmailPreferences,
  type EmailPreferences,
} from '@varantis/account-flow/emailPreferences';
import { authService, authState, useAuthState } from '@varantis/core-auth';
import { getCurrentApiUniverse, getCurrentJurisdiction, useApiUniverse } from '@varantis/core-jurisdiction';
import { ResponseNotOKError } from '@varantis/core-networking';
import { playerScope, useIsShown } from '@varantis/platform';
import { unmadeChange$ } from '@varantis/responsible-gaming/outcomes';
import { useEffect, useState, type RefObject } from 'react';
import { reportAndRethrow, reportFailure } from '../service/reportFailure';
import { NOTIFICATION_ERROR } from './texts';

/** Quick taps make one request. */
const BATCH_WINDOW_MS = 500;

const KEY = ['notification-preferences', 'email'] as const;
playerScope.register({ name: 'e-mail preferences', keys: [KEY] });

const keyOf = ({ universe, playerId }: { universe: string; playerId: string }) => [...KEY, universe, playerId];

/** Whose preferences they are now, or nothing. */
function getAccount() {
  const jurisdictionCode = getCurrentJurisdiction()?.jurisdictionCode;
  const universe = getCurrentApiUniverse();
  const playerId = authState.playerId.peek();
  return jurisdictionCode && universe && playerId ? { jurisdictionCode, universe, playerId } : null;
}

/** Read anew at each visit. */
export function useEmailPreferencesQuery() {
  const { isAuthenticated, playerId } = useAuthState();
  const universe = useApiUniverse() ?? '';
  return useQuery({
    queryKey: keyOf({ universe, playerId: playerId ?? '' }),
    queryFn: () => {
      const account = getAccount();
      if (!account) throw new Error('Jurisdiction, universe, and player id are required for email preferences');
      return getEmailPreferences(account).catch(reportAndRethrow('notification_preferences.fetch_error'));
    },
    enabled: isAuthenticated && Boolean(playerId && universe),
    staleTime: Infinity,
    gcTime: 0,
    retry: false,
    refetchOnWindowFocus: false,
  });
}

const isSessionExpired = (failure: unknown): boolean =>
  failure instanceof ResponseNotOKError && failure.response.status === 401;

interface Save {
  isPending: boolean;
  isError: boolean;
}

type Change = (record: EmailPreferences) => EmailPreferences;

/** Collects the edits of a burst and saves them in one go. What was shown before comes back when a save fails. */
class SaveQueue {
  private pending: Change[] = [];
  /** Read anew with the first edit of a burst, so that the save needn't wait for it. */
  private latest: Promise<EmailPreferences> | undefined;
  private snapshot: EmailPreferences | undefined;
  private timer: ReturnType<typeof setTimeout> | undefined;
  /** Known at once, while the rows hear of it with their next drawing: a tap may come before. */
  isSaving = false;

  constructor(
    private readonly queries: QueryClient,
    private readonly draw: (save: Save) => void,
    private readonly isShown: Readonly<RefObject<boolean>>,
  ) {}

  private tell(save: Save): void {
    this.isSaving = save.isPending;
    this.draw(save);
  }

  /** Changes the record as it is now: a second tap may come before the first is drawn. */
  enqueue(change: Change): void {
    const account = getAccount();
    const held = account && this.queries.getQueryData<EmailPreferences>(keyOf(account));
    if (!held) return;
    this.snapshot ??= held;
    this.pending.push(change);
    this.latest ??= getEmailPreferences(account);
    // The save hears of it.
    this.latest.catch(() => undefined);
    clearTimeout(this.timer);
    this.timer = setTimeout(() => void this.flush(), BATCH_WINDOW_MS);
    this.queries.setQueryData(keyOf(account), change(held));
  }

  reset(): void {
    this.snapshot = undefined;
    this.tell({ isPending: false, isError: false });
  }

  /** Writes nothing into the cache that no screen watches any more: the next visit would take it for fresh. */
  private show(key: readonly unknown[], record: EmailPreferences | undefined): void {
    if (this.queries.getQueryCache().find({ queryKey: key })?.isActive()) this.queries.setQueryData(key, record);
    else this.queries.removeQueries({ queryKey: key });
  }

  async flush(): Promise<void> {
    clearTimeout(this.timer);
    const { pending: changes, latest: reading } = this;
    const account = getAccount();
    this.pending = [];
    this.latest = undefined;
    if (!reading || !account) return;
    const { snapshot } = this;
    const player = playerScope.mark();
    this.tell({ isPending: true, isError: false });
    try {
      // Consent that was withdrawn elsewhere since the page was opened must not come back with another switch.
      const latest = await reading;
      if (!playerScope.isCurrent(player)) throw new Error('The player has left');
      const body = changes.reduce((record, change) => change(record), latest);
      const saved = await patchEmailPreferences({ ...account, body });
      this.snapshot = undefined;
      if (playerScope.isCurrent(player)) this.show(keyOf(account), saved);
      this.tell({ isPending: false, isError: false });
    } catch (failure) {
      this.isSaving = false;
      if (!playerScope.isCurrent(player)) return;
      if (isSessionExpired(failure)) {
        this.pending = [];
        clearTimeout(this.timer);
        this.tell({ isPending: false, isError: false });
        authService
          .logout({ logoutMethod: 'session_expired' })
          .catch((error: unknown) => reportFailure('notification_preferences.session_expired', error));
        return;
      }
      if (snapshot) this.show(keyOf(account), snapshot);
      reportFailure('notification_preferences.patch_error', failure);
      this.tell({ isPending: false, isError: true });
      if (!this.isShown.current) unmadeChange$.set(NOTIFICATION_ERROR.unmade);
    }
  }
}

export function usePreferencesMutation() {
  const queries = useQueryClient();
  const [save, setSave] = useState<Save>({ isPending: false, isError: false });
  const isShown = useIsShown();
  const [queue] = useState(() => new SaveQueue(queries, setSave, isShown));
  // Whoever leaves within the window has their last edit sent.
  useEffect(() => () => void queue.flush(), [queue]);
  return {
    ...save,
    isSavingNow: () => queue.isSaving,
    enqueue: (change: Change) => queue.enqueue(change),
    reset: () => queue.reset(),
  };
}
