/*
 * Turns two route addresses into launches of the cashier. Each screen renders nothing and passes
 * its opener to a shared hook, which starts it without waiting and then sends the router home.
 */
import { openDepositImperative, openWithdrawal } from '@varantis/cashier/open';
import { useAuthGuard } from '@varantis/core-auth';
import { useRouter } from 'expo-router';
import { useEffect, useRef } from 'react';
import { goHome } from '../root/goHome';

/** An address of the cashier: it opens over the home page, once for each visit. */
function useCashierAddress(open: () => Promise<void>): void {
  const { isAuthenticated, isLoading } = useAuthGuard();
  const router = useRouter();
  const hasOpened = useRef(false);

  useEffect(() => {
    // Signing in changes isAuthenticated and runs the effect again, so a signed-out visit isn't
    // lost.
    if (isLoading || !isAuthenticated || hasOpened.current) return;
    hasOpened.current = true;
    void open();
    goHome(router);
  }, [isAuthenticated, isLoading, open, router]);
}

/**
 * Defined outside the component so that the effect's dependency keeps its identity between
 * renders.
 */
const openDeposit = () => openDepositImperative('ACCOUNT');

export function DepositScreen() {
  useCashierAddress(openDeposit);
  return null;
}

export function WithdrawScreen() {
  useCashierAddress(openWithdrawal);
  return null;
}
