import { openDepositImperative } from '@varantis/cashier/open';
import { useAuthGuard } from '@varantis/core-auth';
import { useRouter } from 'expo-router';
import { useEffect, useRef } from 'react';
import { goHome } from '../root/goHome';

/** The address of the cashier: it opens over the home page, once for each visit. */
export function DepositScreen() {
  const { isAuthenticated, isLoading } = useAuthGuard();
  const router = useRouter();
  const hasOpened = useRef(false);

  useEffect(() => {
    if (isLoading || !isAuthenticated || hasOpened.current) return;
    hasOpened.current = true;
    void openDepositImperative('ACCOUNT');
    goHome(router);
  }, [isAuthenticated, isLoading, router]);

  return null;
}
