import { openDepositImperative } from '@varantis/cashier/open';
import { ROUTES } from '@varantis/sportsbook-shared';
import { useRouter } from 'expo-router';

/** What is left to do for the offer: the first deposit, then the first bet. */
export function useOfferCta(hasDeposited: boolean): () => void {
  const router = useRouter();
  return () => {
    if (hasDeposited) router.navigate(ROUTES.ALL_SPORTS.path());
    else void openDepositImperative('ACCOUNT');
  };
}
