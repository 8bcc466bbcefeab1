import { PlayGate } from '@varantis/casino-ui/playGate';
import { isCasinoOnly } from '@varantis/core-buildtime-config';
import { useCasinoFlag, useFlagsKnown } from '@varantis/feature-flags';
import { REWARDS_HEADER, usePageHeaderConfig } from '@varantis/global-header';
import { Redirect, useLocalSearchParams } from 'expo-router';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import type { LeaderboardsNavigationOptions } from '../navigation';
import * as casinoApp from './casinoAppConfig';
import * as combinedApp from './combinedAppConfig';
import {
  CasinoLeaderboardBoardFeature,
  CasinoLeaderboardsCarouselFeature,
  CasinoLeaderboardsListFeature,
} from './hosts';

const IN_CASINO_APP = {
  unauthorizedRedirect: casinoApp.casinoLeaderboardsUnauthorizedRedirect,
  boardBasePath: casinoApp.casinoLeaderboardsBoardBasePath,
  listRoute: casinoApp.casinoLeaderboardsListRoute,
  casinoRoute: casinoApp.casinoLeaderboardsCasinoRoute,
  collectionRoute: casinoApp.casinoLeaderboardsCollectionRoute,
  gameRoute: casinoApp.casinoLeaderboardsGameRoute,
  howToPlayRoute: (slug: string) => `/rewards/casino/promo/static/${encodeURIComponent(slug)}`,
  unwindToTabs: true,
} satisfies LeaderboardsNavigationOptions;

const IN_COMBINED_APP = {
  unauthorizedRedirect: combinedApp.casinoLeaderboardsUnauthorizedRedirect,
  boardBasePath: combinedApp.casinoLeaderboardsBoardBasePath,
  listRoute: combinedApp.casinoLeaderboardsListRoute,
} satisfies LeaderboardsNavigationOptions;

const navigation = () => (isCasinoOnly ? IN_CASINO_APP : IN_COMBINED_APP);

/** The first competitions, for the rewards tab's first page. */
export const LeaderboardsCarousel = () => <CasinoLeaderboardsCarouselFeature navigation={navigation()} />;

/** Every flag is off until it is known: a page that is opened by its address waits for that. */
function WhereCasinoIsOn({ children }: { children: ReactNode }) {
  const isKnown = useFlagsKnown();
  const isOn = useCasinoFlag();
  if (isOn) return children;
  return isKnown ? <Redirect href={navigation().unauthorizedRedirect} /> : null;
}

/** All competitions of the casino, and those that have ended. */
export function LeaderboardsTab() {
  usePageHeaderConfig(REWARDS_HEADER);
  return (
    <WhereCasinoIsOn>
      <PlayGate>
        <CasinoLeaderboardsListFeature navigation={navigation()} />
      </PlayGate>
    </WhereCasinoIsOn>
  );
}

function Board({ variant }: { variant: 'competition' | 'details' | 'completed' }) {
  const { slug = '' } = useLocalSearchParams<{ slug: string }>();
  const board = <CasinoLeaderboardBoardFeature variant={variant} boardId={slug} navigation={navigation()} />;
  return (
    <WhereCasinoIsOn>
      <View className="flex-1 bg-bg-base">
        {/* Results invite nobody to play, and a prize may be among them. */}
        {variant === 'completed' ? board : <PlayGate>{board}</PlayGate>}
      </View>
    </WhereCasinoIsOn>
  );
}

export const CompetitionRoute = () => <Board variant="competition" />;
export const DetailsRoute = () => <Board variant="details" />;
export const CompletedRoute = () => <Board variant="completed" />;

/** The address of no board in particular. */
export const LeaderboardsRedirect = () => <Redirect href={navigation().listRoute} />;

/** The casino's links name a board too. Its pages stand among the rewards. */
export function BoardFromCasino() {
  const { slug = '' } = useLocalSearchParams<{ slug: string }>();
  return <Redirect href={`${navigation().boardBasePath}/${encodeURIComponent(slug)}`} />;
}
