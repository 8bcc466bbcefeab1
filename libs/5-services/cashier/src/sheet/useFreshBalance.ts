import { usePlayableCashBalanceInCents } from '@varantis/core-auth';
import { useEffect, useRef, useState } from 'react';
import { cashierApi } from '../api/cashierApi';
import { getApiContext } from '../api/context';
import { useIsPaying } from '../deposit/submit/submitDeposit';
import { assign, markVisit } from '../store/cashierState';
import type { CashierView } from '../store/types';
import { useCashierStore } from '../store/useCashierStore';
import { refreshWithdrawalMethods } from '../store/withdrawalActions';
import { useIsWithdrawing } from '../withdrawal/submitWithdrawal';

const ASK_AGAIN_MS = 10_000;

/** The views that show it ask again by themselves when it couldn't be read. */
async function readWalletBalance(): Promise<boolean> {
  const context = getApiContext();
  if (!context) return true;
  const isSameVisit = markVisit();
  const walletBalance = await cashierApi.getWalletBalance(context).catch(() => null);
  if (isSameVisit()) assign('withdrawal', { walletBalance });
  return true;
}

/** What the views that show a balance read it with. False when it has to be tried again. */
const READ_AGAIN: Partial<Record<CashierView, () => Promise<boolean>>> = {
  DEPOSIT_FORM: readWalletBalance,
  SUCCESS: readWalletBalance,
  WITHDRAWAL_METHODS: refreshWithdrawalMethods,
  WITHDRAWAL_FORM: refreshWithdrawalMethods,
};

/**
 * Money also moves while the cashier is open: a bet is settled, or the player cashes out in another tab. The header
 * hears of it by push, and the cashier then reads its own amounts again. What a payment of its own changes is read
 * where that one ends.
 */
export function useFreshBalance(): void {
  const balance = usePlayableCashBalanceInCents();
  const view = useCashierStore(({ ui }) => ui.view);
  const isOpen = useCashierStore(({ ui }) => ui.isOpen);
  // A bank that is being linked is known as new by the list from before.
  const isLinking = useCashierStore(({ transaction }) => transaction.redirectUrl !== undefined);
  const isHeld = [useIsPaying(), useIsWithdrawing(), isLinking].includes(true);
  const [isReading, setReading] = useState(false);
  const known = useRef<number | null | undefined>(balance);
  useEffect(() => {
    const readAgain = READ_AGAIN[view];
    if (!readAgain || !isOpen || isHeld || isReading || balance === known.current) return;
    known.current = balance;
    setReading(true);
    void readAgain().then((hasRead) => {
      if (hasRead) return setReading(false);
      known.current = undefined;
      setTimeout(() => setReading(false), ASK_AGAIN_MS);
    });
  }, [balance, view, isOpen, isHeld, isReading]);
}
