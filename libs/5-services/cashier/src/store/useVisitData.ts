import { onChanceToReconnect } from '@varantis/core-data-stream';
import { useCallback, useEffect, useState } from 'react';
import { getApiContext, type CashierApiContext } from '../api/context';
import { toApiError, type CashierApiError } from '../api/errors';
import { assign, getState, markVisit } from './cashierState';
import type { WithdrawalState } from './types';
import { useCashierStore } from './useCashierStore';

type Field = 'walletBalance' | 'refundableDeposits';

const ASK_AGAIN_MS = 10_000;

const isMissing = (value: WithdrawalState[Field]): boolean =>
  value === null || ('length' in value && value.length === 0);

/**
 * What opening the cashier has read already, else what the first view that shows it reads, and `refetch`
 * again. After a failure there is nothing to show. `fetchData` has to be the same function each time.
 */
export function useVisitData<Name extends Field>(
  field: Name,
  none: WithdrawalState[Name],
  fetchData: (context: CashierApiContext) => Promise<WithdrawalState[Name]>,
) {
  const value = useCashierStore(({ withdrawal }) => withdrawal[field]);
  const [isLoading, setLoading] = useState(false);
  const [error, setError] = useState<CashierApiError | null>(null);

  const refetch = useCallback(async () => {
    const context = getApiContext();
    if (!context) return;
    const isSameVisit = markVisit();
    setLoading(true);
    setError(null);
    try {
      const answer: Partial<WithdrawalState> = { [field]: await fetchData(context) };
      if (isSameVisit()) assign('withdrawal', answer);
    } catch (thrown) {
      setError(await toApiError(thrown));
    } finally {
      setLoading(false);
    }
  }, [field, fetchData]);

  // It also goes when it couldn't be read again after money had moved.
  const isGone = value === null;
  useEffect(() => {
    if (getState().ui.isOpen && isMissing(getState().withdrawal[field])) void refetch();
  }, [field, refetch, isGone]);

  // After a failed request nobody knows the amount. It comes back with the network.
  const isUnknown = value === null || error !== null;
  useEffect(() => {
    if (!isUnknown) return;
    return onChanceToReconnect(() => {
      if (getState().ui.isOpen) void refetch();
    });
  }, [isUnknown, refetch]);

  // A service in trouble is asked again by and by.
  useEffect(() => {
    if (!error) return undefined;
    const timer = setTimeout(() => getState().ui.isOpen && void refetch(), ASK_AGAIN_MS);
    return () => clearTimeout(timer);
  }, [error, refetch]);

  return { data: error ? none : value, isLoading, error, refetch };
}
