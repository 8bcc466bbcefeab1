import { useAuthGuard } from '@varantis/core-auth';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { useRouter } from 'expo-router';

/** What the pages on tax have in common: they are a player's own, and have a way back after a reload too. */
export function useTaxPage() {
  const { isAuthenticated } = useAuthGuard();
  const { jurisdictionCode } = useCurrentJurisdiction();
  const router = useRouter();
  return {
    isAuthenticated,
    jurisdictionCode,
    goBack: () => (router.canGoBack() ? router.back() : router.replace('/account?path=my-account.tax-winnings')),
  };
}
