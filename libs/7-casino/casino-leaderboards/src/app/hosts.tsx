/*
 * Joins the leaderboard features to an app: each host component works out the config for the
 * player's region, builds its feature from that and renders it, or renders nothing where the
 * casino isn't offered. The factories return components, so their results are memoized: a new
 * component type would make React discard the old screen and its state.
 */
import { useCasinoValidJurisdiction } from '@varantis/casino-bridge/region';
import { getBrand, isCasinoBrand } from '@varantis/core-buildtime-config';
import { useMemo } from 'react';

import type { LeaderboardsConfig } from '../api/config';
import {
  createLeaderboardsCarouselFeature,
  createLeaderboardsCompetitionFeature,
  createLeaderboardsCompletedFeature,
  createLeaderboardsDetailsFeature,
  createLeaderboardsListFeature,
} from '../features/features';
import type { LeaderboardsNavigationOptions } from '../navigation';
import { resolveLeaderboardsJurisdictionForBrand } from './casinoAppConfig';
import { casinoLeaderboardsBrand, casinoLeaderboardsUrls } from './combinedAppConfig';

/** What the features need to know here. Nothing where the casino isn't offered. `source` names the caller in reports. */
function useLeaderboardsConfig(source: string): LeaderboardsConfig | null {
  const jurisdiction = useCasinoValidJurisdiction(source);
  // Any status but `valid` gives null, which the hosts take as nothing to show.
  const code = jurisdiction.status === 'valid' ? jurisdiction.region.jurisdictionCode : null;
  // Only a change of region makes a new config object; otherwise the hosts' own memos would build
  // their features anew.
  return useMemo(
    () =>
      code && {
        ...casinoLeaderboardsUrls,
        brand: casinoLeaderboardsBrand(),
        jurisdiction: resolveLeaderboardsJurisdictionForBrand(casinoLeaderboardsBrand(), code),
      },
    [code],
  );
}

interface HostProps {
  /** Has to stay the same object: another one starts the feature anew. */
  navigation: LeaderboardsNavigationOptions;
}

export function CasinoLeaderboardsCarouselFeature({
  navigation,
  casinoHeader = false,
}: HostProps & { casinoHeader?: boolean }) {
  const config = useLeaderboardsConfig('CasinoLeaderboardsCarouselFeature');
  // Taken apart so that the memo compares the single routes: a new `navigation` with the same
  // values keeps the carousel. The two route functions still have to be the same ones.
  const { listRoute, boardBasePath, casinoRoute, collectionRoute, gameRoute } = navigation;
  const feature = useMemo(
    () =>
      config && {
        Carousel: createLeaderboardsCarouselFeature(config, {
          listRoute,
          boardBasePath,
          casinoRoute,
          collectionRoute,
          gameRoute,
          // The casino brands' pages lie on a picture.
          useTransparentSeeMore: isCasinoBrand(getBrand()),
          casinoHeader,
        }),
      },
    [config, listRoute, boardBasePath, casinoRoute, collectionRoute, gameRoute, casinoHeader],
  );
  // The key changes with the region, so boards of one jurisdiction don't stay in the state of the
  // next.
  return feature && <feature.Carousel key={config?.jurisdiction} />;
}

export function CasinoLeaderboardsListFeature({ navigation }: HostProps) {
  const config = useLeaderboardsConfig('CasinoLeaderboardsListFeature');
  // Depends on the whole `navigation` object, unlike the carousel, so one written inline would
  // restart the list at each render.
  const feature = useMemo(
    () => config && { List: createLeaderboardsListFeature(config, navigation) },
    [config, navigation],
  );
  return feature && <feature.List key={config?.jurisdiction} />;
}

/**
 * The one list of board pages: the `variant` prop takes its values from these keys, so a new page
 * needs only its factory here.
 */
const BOARD_FEATURES = {
  competition: createLeaderboardsCompetitionFeature,
  details: createLeaderboardsDetailsFeature,
  completed: createLeaderboardsCompletedFeature,
};

interface BoardHostProps extends HostProps {
  variant: keyof typeof BOARD_FEATURES;
  boardId: string;
}

export function CasinoLeaderboardBoardFeature({ variant, boardId, navigation }: BoardHostProps) {
  // Reports name the page too, such as `CasinoLeaderboardBoardFeature.details`.
  const config = useLeaderboardsConfig(`CasinoLeaderboardBoardFeature.${variant}`);
  const feature = useMemo(
    () => config && { Board: BOARD_FEATURES[variant]({ ...config, boardId }, navigation) },
    [config, variant, boardId, navigation],
  );
  return feature && <feature.Board key={boardId} />;
}
