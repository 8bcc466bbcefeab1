/*
 * Runs the cashier's foreground action whenever the app becomes active. A record shared by the
 * whole module holds the one listener and counts its subscribers: the first adds it, the last to
 * leave removes it.
 */
import { useEffect } from 'react';
import { AppState, type NativeEventSubscription } from 'react-native';
import { cashierActions } from '../store/cashierActions';

interface AppStateRecord {
  subscription?: NativeEventSubscription;
  subscriberCount: number;
}

/** One listener for all subscribers, so that a return to the app counts once. Gives the way to leave. */
function _subscribeCashierToAppState(
  record: AppStateRecord,
  { _onAppForeground }: { _onAppForeground: () => void },
): () => void {
  record.subscriberCount += 1;
  if (!record.subscription) {
    record.subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') _onAppForeground();
    });
    record.subscriberCount = 1;
  }
  // Call it once for each subscription: a second call would lower the count on behalf of another
  // subscriber.
  return () => {
    record.subscriberCount -= 1;
    if (!record.subscription || record.subscriberCount > 0) return;
    record.subscription.remove();
    record.subscription = undefined;
    record.subscriberCount = 0;
  };
}

const ofTheApp: AppStateRecord = { subscriberCount: 0 };

const subscribeCashierToAppState = (): (() => void) => _subscribeCashierToAppState(ofTheApp, cashierActions);

export const useSubscribeCashierToAppState = (): void => useEffect(subscribeCashierToAppState, []);
