import { PlayGate } from '@varantis/casino-ui/playGate';
import { isCasinoOnly } from '@varantis/core-buildtime-config';
import { useCasinoFlag, useFlagsKnown } from '@varantis/feature-flags';
import { REWARDS_HEADER, usePageHeaderConfig } from '@varantis/global-header';
import { ROUTES } from '@varantis/sportsbook-shared';
import { Redirect, useFocusEffect, useLocalSearchParams, useRouter } from 'expo-router';
import { type ReactNode, useCallback } from 'react';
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

/**
 * Leads from the casino's tab to a page of the rewards, and leaves the lobby behind: a mere redirect would stay there,
 * and lead away again with each press on "Casino".
 */
function ToRewards({ href }: { href: string }) {
  const router = useRouter();
  const leave = useCallback(() => {
    router.dismissTo(ROUTES.CASINO.path());
    router.replace(href);
  }, [href, router]);
  useFocusEffect(leave);
  return null;
}

/** The address of no board in particular. */
export const LeaderboardsRedirect = () =>
  isCasinoOnly ? <ToRewards href={navigation().listRoute} /> : <Redirect href={navigation().listRoute} />;

/** The casino's links name a board too. Its pages stand among the rewards. */
export function BoardFromCasino() {
  const { slug = '' } = useLocalSearchParams<{ slug: string }>();
  return <ToRewards href={`${navigation().boardBasePath}/${encodeURIComponent(slug)}`} />;
}
