import { type CasinoRegion, useCasinoValidJurisdiction } from '@varantis/casino-bridge/region';
import { isCasinoOnly } from '@varantis/core-buildtime-config';
import { messageBus } from '@varantis/core-data-stream';
import { refreshFeatureFlags, useCasinoFlag, useFlagsKnown } from '@varantis/feature-flags';
import { useIsLate } from '@varantis/platform';
import { ROUTES } from '@varantis/sportsbook-shared';
import { PageNotice } from '@varantis/sportsbook-shared/pageNotice';
import { useValue } from '@varantis/state';
import { router, useFocusEffect, useLocalSearchParams, useNavigation } from 'expo-router';
import { type ReactNode, useCallback, useState } from 'react';

import { runningGameInfo$ } from '../gameInfo/feature';
import { GameInfoPage } from '../gameInfo/GameInfoPage';
import { openRequestedTopic } from '../gameInfo/topics';
import { CategoryFallbackRoute, CollectionScreen } from '../lobby/CollectionScreen';
import { Building, LobbyScreen } from '../lobby/LobbyScreen';

/** Leads home where there is no casino. Every flag is off until it is known: a page opened by its address waits. */
function InCasinoRegion({ source, children }: { source: string; children: (region: CasinoRegion) => ReactNode }) {
  const jurisdiction = useCasinoValidJurisdiction(source);
  const isKnown = useFlagsKnown();
  const isOpen = useCasinoFlag();
  if (isOpen && jurisdiction.status === 'valid') return children(jurisdiction.region);
  if (!isKnown && jurisdiction.status === 'valid') return null;
  return isCasinoOnly ? <Closed /> : <Home />;
}

function Home(): null {
  useFocusEffect(useCallback(() => router.replace(ROUTES.HOME.path()), []));
  return null;
}

/** An app that is a casino alone has no other place. Flags that didn't come look the same as a closed casino. */
function Closed() {
  const [tries, setTries] = useState(0);
  const tryAgain = () => {
    refreshFeatureFlags();
    setTries(tries + 1);
  };
  // Each try waits anew, or the press would change nothing on the screen.
  return <Awaited key={tries} onTryAgain={tryAgain} />;
}

function Awaited({ onTryAgain }: { onTryAgain: () => void }) {
  const isLate = useIsLate(true);
  if (!isLate) return <Building />;
  return (
    <PageNotice
      isError
      title="The Casino Isn’t Available"
      description="Please check your connection, or come back later."
      action={{ text: 'Try Again', onPress: onTryAgain }}
    />
  );
}

export const LobbyRoute = () => (
  <InCasinoRegion source="CasinoLobby">{(region) => <LobbyScreen region={region} />}</InCasinoRegion>
);

export function CollectionRoute() {
  const { categoryId } = useLocalSearchParams<{ categoryId?: string }>();
  return (
    <InCasinoRegion source="CasinoCollection">
      {(region) => (categoryId ? <CollectionScreen region={region} id={categoryId} /> : <CategoryFallbackRoute />)}
    </InCasinoRegion>
  );
}

/** A game's information with an address of its own, which stays. */
export function GameInfoRoute() {
  const feature = useValue(runningGameInfo$);
  return (
    <InCasinoRegion source="CasinoGameInfo">
      {(region) => feature && <GameInfoPage store={feature.store} baseRoute={feature.baseRoute} region={region} />}
    </InCasinoRegion>
  );
}

/** A link to a game. Its information opens over the lobby, for which this page makes way. */
export const GameDeeplinkRoute = () => <InCasinoRegion source="CasinoGameLink">{() => <OpenGame />}</InCasinoRegion>;

function OpenGame(): null {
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
