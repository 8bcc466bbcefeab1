import { useCallback, useEffect, useState } from 'react';
import { openModal } from '../../store/navigation';
import type { CashierErrorData } from '../../store/types';
import { useCashierStore } from '../../store/useCashierStore';

const LONGEST_LOAD_MS = 20_000;

/**
 * Follows a provider's page until it is ready. One that fails, or never says a word, opens the error
 * modal, and is loaded anew once that is closed. `key` names the load.
 */
export function useProviderPageLoad(failure: Pick<CashierErrorData, 'title' | 'message'>) {
  const [{ key, state }, setLoad] = useState({ key: 0, state: 'loading' as 'loading' | 'ready' | 'failed' });
  const modal = useCashierStore(({ ui }) => ui.modal);
  const { title, message } = failure;

  const onFailed = useCallback(() => {
    openModal({ type: 'CASHIER_ERROR', data: { code: '-1', title, message, origin: 'deposit' } });
    setLoad((load) => ({ ...load, state: 'failed' }));
  }, [title, message]);
  const onReady = useCallback(() => setLoad((load) => ({ ...load, state: 'ready' })), []);

  useEffect(() => {
    if (state !== 'loading') return undefined;
    const timer = setTimeout(onFailed, LONGEST_LOAD_MS);
    return () => clearTimeout(timer);
  }, [state, onFailed]);
  useEffect(() => {
    if (state !== 'failed' || useCashierStore.getState().ui.modal) return;
    setLoad((load) => ({ key: load.key + 1, state: 'loading' }));
  }, [state, modal]);

  return { key, isReady: state === 'ready', isLoading: state === 'loading', onReady, onFailed };
}
