import { useCasinoValidJurisdiction } from '@varantis/casino-bridge/region';
import { isCasinoOnly } from '@varantis/core-buildtime-config';
import { messageBus } from '@varantis/core-data-stream';
import { ROUTES } from '@varantis/sportsbook-shared';
import { useValue } from '@varantis/state';
import { type Href, router, useFocusEffect, useLocalSearchParams, useNavigation } from 'expo-router';
import { useCallback } from 'react';

import { runningGameInfo$ } from '../gameInfo/feature';
import { GameInfoPage } from '../gameInfo/GameInfoPage';
import { openRequestedTopic } from '../gameInfo/topics';
import { CategoryFallbackRoute, CollectionScreen } from '../lobby/CollectionScreen';
import { LobbyScreen } from '../lobby/LobbyScreen';

/** A state without a casino has nothing to show here. An app that is a casino alone has no other place. */
function Elsewhere(): null {
  useFocusEffect(useCallback(() => (isCasinoOnly ? undefined : router.replace(ROUTES.HOME.path() as Href)), []));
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

/** A game's information with an address of its own, which stays. */
export function GameInfoRoute() {
  const jurisdiction = useCasinoValidJurisdiction('CasinoGameInfo');
  const feature = useValue(runningGameInfo$);
  if (jurisdiction.status !== 'valid') return <Elsewhere />;
  return feature && <GameInfoPage store={feature.store} baseRoute={feature.baseRoute} region={jurisdiction.region} />;
}

/** A link to a game. Its information opens over the lobby, for which this page makes way. */
export function GameDeeplinkRoute() {
  const { gameId } = useLocalSearchParams<{ gameId?: string }>();
  const navigation = useNavigation();
  // After what lies over the page: the refusal of the player's location may have come first. For the same reason
  // only the casino's own pages move, where the router would close all that lies over them.
  useFocusEffect(
    useCallback(() => {
      if (!gameId) return;
      messageBus.emit(openRequestedTopic, { gameId });
      navigation.dispatch({ type: 'POP_TO', payload: { name: 'index' } });
    }, [gameId, navigation]),
  );
  return null;
}
