/*
 * Reads the refundable deposits into the shared store and hands them to a component. The list
 * belongs to the store, while isLoading and error belong to the component that asked.
 */
import { useCallback, useEffect, useState } from 'react';
import { cashierApi } from '../api/cashierApi';
import { getApiContext } from '../api/context';
import { toApiError, type CashierApiError } from '../api/errors';
import type { RefundableDeposit } from '../api/schemas';
import { assign, getState, markVisit } from '../store/cashierState';
import { useCashierStore } from '../store/useCashierStore';

const NONE: readonly RefundableDeposit[] = [];

/** Without a readable date it comes last. */
const timeOf = ({ paymentDate }: RefundableDeposit) => Date.parse(paymentDate) || 0;

/** The deposits that can be sent back: those that opening the cashier has read already, else newest first. */
export function useRefundableDeposits() {
  const deposits = useCashierStore(({ withdrawal }) => withdrawal.refundableDeposits);
  const [isLoading, setLoading] = useState(false);
  const [error, setError] = useState<CashierApiError | null>(null);

  const refetch = useCallback(async () => {
    const context = getApiContext();
    if (!context) return;
    const isSameVisit = markVisit();
    setLoading(true);
    setError(null);
    try {
      const answer = await cashierApi.getRefundableDeposits(context);
      // Sorting works in place, so a copy is sorted. For 1 May against 2 May the difference is
      // +86,400,000 ms, which puts 2 May first.
      const refundableDeposits = [...answer].sort((one, other) => timeOf(other) - timeOf(one));
      if (isSameVisit()) assign('withdrawal', { refundableDeposits });
    } catch (thrown) {
      setError(await toApiError(thrown));
    } finally {
      setLoading(false);
    }
  }, []);

  // refetch keeps its identity, so this runs on mounting and not on later renders. A list that is
  // already filled is left as it is.
  useEffect(() => {
    if (getState().ui.isOpen && getState().withdrawal.refundableDeposits.length === 0) void refetch();
  }, [refetch]);

  // An error hides the stored deposits without removing them. NONE is one shared array, so its
  // identity holds between renders.
  return { data: error ? NONE : deposits, isLoading, error, refetch };
}
