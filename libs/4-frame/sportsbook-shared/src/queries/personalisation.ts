import { authState, AuthStatus } from '@varantis/core-auth';
import type { HeaderMap } from '@varantis/core-networking';
import { getFlag, useSportsbookPersonalizationFlag } from '@varantis/feature-flags';
import { playerScope } from '@varantis/platform';
import { useValue } from '@varantis/state';
import { sbApiKeys } from '../api/sbApiKeys';

// These keys say whether a response was ranked for a player, not for which one.
playerScope.register({
  name: 'personalised sportsbook queries',
  keys: ['home', 'homeTabs', 'homeTabContent', 'quickLinks'].map((name) => [...sbApiKeys.all, name]),
});

export function useIsPersonalised(): boolean {
  const isOn = useSportsbookPersonalizationFlag();
  const isAuthenticated = useValue(() => authState.status.get() === AuthStatus.AUTHENTICATED);
  return isOn && isAuthenticated;
}

export const isPersonalisedNow = (): boolean =>
  getFlag('ff_sportsbookPersonalization') && authState.status.peek() === AuthStatus.AUTHENTICATED;

/** Call it when the request is sent: an id taken at render could be that of the player who has just left. */
export function personalisationHeaders(isPersonalised: boolean): HeaderMap | undefined {
  const playerId = authState.playerId.peek();
  return isPersonalised && playerId ? { PlayerId: playerId } : undefined;
}
