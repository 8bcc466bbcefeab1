import { useEffect, useRef } from 'react';
import { continueSession, reportSessionClose, reportSessionOpen } from '../reports/monitoring';
import type { CashierModalType, CashierOrigin, CashierView } from '../store/types';
import { useCashierStore } from '../store/useCashierStore';

/** A visit is one monitoring session, which ends with the view that the player was on. */
export function useCashierAnalyticsSession(isOpen: boolean, entryPoint: CashierOrigin | null): void {
  const view = useCashierStore(({ ui }) => ui.view);
  const modalType = useCashierStore(({ ui }) => ui.modal?.type);
  const last = useRef<{ view?: CashierView; modalType?: CashierModalType }>({});

  useEffect(() => {
    if (!isOpen || !entryPoint) return;
    continueSession();
    reportSessionOpen(entryPoint);
    return () => {
      // React runs this before the effect below, so these are still the values of the open cashier.
      const closedFrom = last.current;
      reportSessionClose(entryPoint, closedFrom.modalType === 'CASHIER_ERROR' ? 'ERROR_MODAL' : closedFrom.view);
    };
  }, [isOpen, entryPoint]);

  useEffect(() => {
    last.current = { view, modalType };
  });
}
