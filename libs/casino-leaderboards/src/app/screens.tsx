import { PlayGate } from '@varantis/casino-ui/playGate';
import { useCasinoFlag, useFlagsKnown } from '@varantis/feature-flags';
import { REWARDS_HEADER, usePageHeaderConfig } from '@varantis/global-header';
import { type Href, Redirect, useLocalSearchParams } from 'expo-router';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import {
  casinoLeaderboardsBoardBasePath as boardBasePath,
  casinoLeaderboardsListRoute as listRoute,
  casinoLeaderboardsUnauthorizedRedirect as unauthorizedRedirect,
} from './combinedAppConfig';
import {
  CasinoLeaderboardBoardFeature,
  CasinoLeaderboardsCarouselFeature,
  CasinoLeaderboardsListFeature,
} from './hosts';

const NAVIGATION = { unauthorizedRedirect, boardBasePath };
const CAROUSEL_NAVIGATION = { listRoute, boardBasePath };

/** The first competitions, for the rewards tab's first page. */
export const LeaderboardsCarousel = () => <CasinoLeaderboardsCarouselFeature navigation={CAROUSEL_NAVIGATION} />;

/** Every flag is off until it is known: a page that is opened by its address waits for that. */
function WhereCasinoIsOn({ children }: { children: ReactNode }) {
  const isKnown = useFlagsKnown();
  const isOn = useCasinoFlag();
  if (isOn) return children;
  return isKnown ? <Redirect href={unauthorizedRedirect as Href} /> : null;
}

/** All competitions of the casino, and those that have ended. */
export function LeaderboardsTab() {
  usePageHeaderConfig(REWARDS_HEADER);
  return (
    <WhereCasinoIsOn>
      <PlayGate>
        <CasinoLeaderboardsListFeature navigation={NAVIGATION} />
      </PlayGate>
    </WhereCasinoIsOn>
  );
}

function Board({ variant }: { variant: 'competition' | 'details' | 'completed' }) {
  const { slug = '' } = useLocalSearchParams<{ slug: string }>();
  const board = <CasinoLeaderboardBoardFeature variant={variant} boardId={slug} navigation={NAVIGATION} />;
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
export const LeaderboardsRedirect = () => <Redirect href={listRoute as Href} />;

/** The casino's links name a board too. Its pages stand among the rewards. */
export function BoardFromCasino() {
  const { slug = '' } = useLocalSearchParams<{ slug: string }>();
  return <Redirect href={`${boardBasePath}/${encodeURIComponent(slug)}` as Href} />;
}
