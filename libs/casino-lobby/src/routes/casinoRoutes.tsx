import { useCasinoValidJurisdiction } from '@varantis/casino-bridge/region';
import { messageBus } from '@varantis/core-data-stream';
import { ROUTES } from '@varantis/sportsbook-shared';
import { type Href, router, useFocusEffect, useLocalSearchParams } from 'expo-router';
import { useCallback, useEffect } from 'react';

import { openRequestedTopic } from '../gameInfo/topics';
import { CategoryFallbackRoute, CollectionScreen } from '../lobby/CollectionScreen';
import { LobbyScreen } from '../lobby/LobbyScreen';

/** A state without a casino has nothing to show here. */
function Elsewhere(): null {
  useFocusEffect(useCallback(() => router.replace(ROUTES.HOME.path() as Href), []));
  return null;
}

export function LobbyRoute() {
  const jurisdiction = useCasinoValidJurisdiction('CasinoLobby');
  return jurisdiction.status === 'valid' ? <LobbyScreen region={jurisdiction.region} /> : <Elsewhere />;
}

export function CollectionRoute() {
  const { categoryId } = useLocalSearchParams<{ categoryId?: string }>();
  const jurisdiction = useCasinoValidJurisdiction('CasinoCollection');
  if (jurisdiction.status !== 'valid') return <Elsewhere />;
  return categoryId ? <CollectionScreen region={jurisdiction.region} id={categoryId} /> : <CategoryFallbackRoute />;
}

/** A link to a game. Its information opens over the lobby, for which this page makes way. */
export function GameDeeplinkRoute() {
  const { gameId } = useLocalSearchParams<{ gameId?: string }>();
  useEffect(() => {
    if (!gameId) return;
    messageBus.emit(openRequestedTopic, { gameId });
    router.dismissTo(ROUTES.CASINO.path() as Href);
  }, [gameId]);
  return null;
}
