import { coolOffState$ } from '@varantis/betslip-data/store';
import { authState, AuthStatus } from '@varantis/core-auth';
import { useCasinoFlag } from '@varantis/feature-flags';
import { fetchedOnUse } from '@varantis/platform';
import { useValue } from '@varantis/state';

import { useQuickPlayFeature } from './useQuickPlayFeature';

const CasinoQuickPlayFeature = fetchedOnUse(
  async () => (await import('@varantis/casino-quickplay/menu')).CasinoQuickPlayFeature,
);

/** Casino games over the home page, for players who are logged in and take no break. Nobody else pays for their code. */
export function QuickPlay() {
  const { quickPlayEnabled } = useQuickPlayFeature();
  const isCasinoOn = useCasinoFlag();
  const isLoggedIn = useValue(() => authState.status.get() === AuthStatus.AUTHENTICATED);
  const isCoolOff = useValue(coolOffState$.isActive);
  if (!quickPlayEnabled || !isCasinoOn || !isLoggedIn || isCoolOff) return null;
  return <CasinoQuickPlayFeature />;
}
