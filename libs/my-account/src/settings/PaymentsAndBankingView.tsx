/*
 * Lets the player switch the cancelling of pending withdrawals on or off. The preference is loaded
 * once on mount and held as a lock, the opposite of what the switch shows. A toggle changes the
 * lock at once, sends it to the cashier, and then takes over the service's answer or puts the old
 * lock back. Loading and saving share one failure message.
 */
import { trackPaymentsAndBankingViewed } from '@varantis/account-flow/analytics';
import { ViewLayout } from '@varantis/account-flow/views';
import { cashierApi, getApiContext } from '@varantis/cashier/api';
import { platformNow, playerScope } from '@varantis/platform';
import { Callout } from '@varantis/ui/Callout';
import { Skeleton } from '@varantis/ui/Skeleton';
import { Body } from '@varantis/ui/Typography';
import { useEffect, useRef, useState } from 'react';
import { SwitchRow } from './SwitchRow';

/**
 * 86,400,000 milliseconds.
 */
const CHANGE_WINDOW_MS = 24 * 3_600_000;

interface Lock {
  isLocked: boolean;
  setAt?: string | null;
}

/**
 * A lock set at 10:00 can't be changed at 09:59 the next day, 86,340,000 ms later, but can at
 * 10:00 sharp. One that was never set is free to change; an unreadable date gives NaN, which fails
 * the comparison and keeps the switch disabled.
 */
const mayChange = ({ setAt }: Lock) => !setAt || platformNow() - Date.parse(setAt) >= CHANGE_WINDOW_MS;

type State = 'loading' | 'ready' | 'saving';

/** Whether the player can call a pending withdrawal back. Some lock that on purpose, so it changes once a day at most. */
export function PaymentsAndBankingView() {
  const [lock, setLock] = useState<Lock | null>(null);
  const [state, setState] = useState<State>('loading');
  const [hasFailed, setHasFailed] = useState(false);
  // A ref, because a second tap may come before the render that shows the new state, and it would
  // still see the old one.
  const isSaving = useRef(false);

  useEffect(() => {
    trackPaymentsAndBankingViewed();
    const context = getApiContext();
    // Without a context there is nothing to load: the skeleton goes and no switch appears, since
    // the lock stays null.
    if (!context) return setState('ready');
    let isShown = true;
    const mark = playerScope.mark();
    // An answer counts only while the page is mounted and the mark taken before the request is
    // still current in the player scope.
    const isWanted = () => isShown && playerScope.isCurrent(mark);
    cashierApi.getPaymentsPreferences(context).then(
      ({ lockCancelWithdrawals, lockCancelWithdrawalsSetAt }) => {
        if (!isWanted()) return;
        setLock({ isLocked: lockCancelWithdrawals, setAt: lockCancelWithdrawalsSetAt });
        setState('ready');
      },
      () => {
        if (!isWanted()) return;
        // The lock is still null here, so the message appears without a switch.
        setHasFailed(true);
        setState('ready');
      },
    );
    return () => {
      isShown = false;
    };
  }, []);

  const toggle = async () => {
    const context = getApiContext();
    if (!context || !lock || isSaving.current) return;
    isSaving.current = true;
    const isLocked = !lock.isLocked;
    // Shown before the service agrees. The old setAt is kept, so the switch is merely dimmed and
    // not yet disabled.
    setLock({ ...lock, isLocked });
    setHasFailed(false);
    setState('saving');
    try {
      const { value, setAt } = await cashierApi.lockCancelWithdrawals(context, isLocked);
      // The service's word replaces the guess. Its new setAt is what starts the waiting time and
      // disables the switch.
      setLock({ isLocked: value, setAt });
    } catch {
      // This is the lock from before the tap, with its old setAt, so a failed attempt uses up no
      // waiting time on the screen.
      setLock(lock);
      setHasFailed(true);
    }
    isSaving.current = false;
    setState('ready');
  };

  return (
    <ViewLayout>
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
      {state === 'loading' && <Skeleton width="100%" height={64} rounded="md" />}
      {lock && (
        <SwitchRow
          label="Cancel Pending Withdrawals"
          description="Allows you to cancel a withdrawal that is currently pending."
          size="sm"
          selected={!lock.isLocked}
          disabled={!mayChange(lock)}
          isDimmed={state === 'saving'}
          onToggle={() => void toggle()}
        />
      )}
      <Body size="md-bold" className="mt-md">
        Please note that once you make your selection, you will not be able to change it for 24 hours.
      </Body>
    </ViewLayout>
  );
}
