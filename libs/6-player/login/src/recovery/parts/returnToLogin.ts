import { ROUTES } from '@varantis/sportsbook-shared';
import type { useRouter } from 'expo-router';
import { loginRouteMounted$ } from '../../login/loginObservables';

/** The end of a recovery. Where it began without a login, as from a sign-up, the one that opens now leads home. */
export function returnToLogin(router: Pick<ReturnType<typeof useRouter>, 'dismissTo'>): void {
  if (loginRouteMounted$.peek()) router.dismissTo('/login');
  else router.dismissTo({ pathname: '/login', params: { dismissTo: ROUTES.HOME.path() } });
}
