import { useAuthGuard } from '@varantis/core-auth';
import { useRouter } from 'expo-router';
import { useEffect, useRef } from 'react';
import { getDepositOpener } from '@varantis/global-header';

/** The address of the cashier: it opens over the home page, once for each visit. */
export function DepositScreen() {
  const { isAuthenticated, isLoading } = useAuthGuard();
  const router = useRouter();
  const hasOpened = useRef(false);

  useEffect(() => {
    if (isLoading || !isAuthenticated || hasOpened.current) return;
    hasOpened.current = true;
    getDepositOpener()?.('ACCOUNT');
    router.replace('/');
  }, [isAuthenticated, isLoading, router]);

  return null;
}
