/*
 * Loads the wallet balance into the cashier's store and returns it with loading and error state
 * local to the calling component. The first mount without a balance starts the request; later ones
 * reuse the stored value.
 */
import { useCallback, useEffect, useState } from 'react';
import { cashierApi } from '../../api/cashierApi';
import { getApiContext } from '../../api/context';
import { toApiError, type CashierApiError } from '../../api/errors';
import { assign, getState, markVisit } from '../../store/cashierState';
import { useCashierStore } from '../../store/useCashierStore';

/** The player's balance, read once for each visit to the cashier and by `refetch`. */
export function useWalletBalanceBreakdown() {
  const balance = useCashierStore(({ withdrawal }) => withdrawal.walletBalance);
  const [isLoading, setLoading] = useState(false);
  const [error, setError] = useState<CashierApiError | null>(null);

  const refetch = useCallback(async () => {
    const context = getApiContext();
    if (!context) return;
    // Marked before the request, so that an answer arriving after the visit has changed isn't
    // written into the next one.
    const isSameVisit = markVisit();
    setLoading(true);
    setError(null);
    try {
      const walletBalance = await cashierApi.getWalletBalance(context);
      if (isSameVisit()) assign('withdrawal', { walletBalance });
    } catch (thrown) {
      setError(await toApiError(thrown));
    } finally {
      setLoading(false);
    }
  }, []);

  useEffect(() => {
    if (!getState().withdrawal.walletBalance) void refetch();
  }, [refetch]);

  // After a failed refetch the store may still hold the older balance, but callers get null beside
  // the error.
  return { data: error ? null : balance, isLoading, error, refetch };
}
