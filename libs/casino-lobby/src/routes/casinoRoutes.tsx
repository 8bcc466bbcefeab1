import { useCasinoValidJurisdiction } from '@varantis/casino-bridge/region';
import { messageBus } from '@varantis/core-data-stream';
import { ReturnTo } from '@varantis/core-deeplinking/ReturnTo';
import { ROUTES } from '@varantis/sportsbook-shared';
import { type Href, router, useLocalSearchParams } from 'expo-router';
import { useEffect } from 'react';

import { openRequestedTopic } from '../gameInfo/topics';
import { CategoryFallbackRoute, CollectionScreen } from '../lobby/CollectionScreen';
import { LobbyScreen } from '../lobby/LobbyScreen';

/** A state without a casino has nothing to show here. */
const Elsewhere = () => <ReturnTo href={ROUTES.HOME.path() as Href} />;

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
