/*
 * Opens a vendor's game in a full-screen modal and connects it to the app. GamePage fetches the
 * game's address, shows it in a PageView under a loading cover, and lifts the cover when the page
 * has loaded. Messages from the page are checked for their origin and then passed, with the router
 * built here, to the strategy for the platform. Alongside this, each launch is timed and reported
 * as a success or a failure.
 */
import { PlayGate } from '@varantis/casino-ui/playGate';
import { useAuthGuard } from '@varantis/core-auth';
import { DOMAIN, monitoring } from '@varantis/core-monitoring';
import { dismissPresentedRoute, ModalFrame } from '@varantis/modal-shell';
import { millisecondsSince, type PageMessage, PageView } from '@varantis/platform';
import { ROUTES } from '@varantis/sportsbook-shared';
import { useRouter } from 'expo-router';
import { useEffect, useRef, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { type FreeToPlayGame, getGameLaunchMetricName, useFetchFreeToPlayGameUrl } from './gameAddress';
import { type GameRouter, low6GameMessageStrategy, low6GameMessageStrategyWeb } from './gameMessages';
import { isGameOrigin, postMessageShim } from './gameOrigin';
import { Low6GameLoading } from './Low6GameLoading';

/**
 * In milliseconds, counted from the mount of GamePage, so fetching the address uses up part of it.
 */
const LOW_6_GAME_LAUNCH_TIMEOUT = 5_000;

/** Reports once how long the game took, or that it took too long. */
function useLaunchReport(slugUrl: string | undefined): () => void {
  // The ref lets the returned function reach the report of the current effect run. Until the
  // effect has run, it holds a function that does nothing.
  const report = useRef((_result: 'Success' | 'Failure') => {});
  useEffect(() => {
    const startedAt = performance.now();
    // Whichever comes first wins. A game that loads after 7 seconds has been reported as a failure
    // at about 5, and its late success is dropped here.
    let isReported = false;
    report.current = (result) => {
      if (isReported) return;
      isReported = true;
      const metric = getGameLaunchMetricName(slugUrl);
      monitoring.captureUserEvent({
        domain: DOMAIN.REWARDS,
        metric,
        value: millisecondsSince(startedAt),
        result,
      });
    };
    const timer = setTimeout(() => report.current('Failure'), LOW_6_GAME_LAUNCH_TIMEOUT);
    // Closing the game before the timeout clears the timer, so a player who leaves early isn't
    // counted as a failure.
    return () => clearTimeout(timer);
  }, [slugUrl]);
  return () => report.current('Success');
}

/**
 * The hrefs come from the message handlers: "/(modal)/betslip?…" opens through navigate, while
 * "/(home)/sport/…" goes through dismissTo.
 */
function useGameRouter(): GameRouter {
  const router = useRouter();
  const home = ROUTES.HOME.path();
  return {
    dismiss: () => dismissPresentedRoute(router as never, home),
    // A page of the tabs closes the game, and is gone back to where it is open already.
    navigate: (href) => (href.startsWith('/(modal)') ? router.navigate(href) : router.dismissTo(href)),
  };
}

/** A prediction game of an outside vendor, over the page that it was opened from. */
export function Low6Game(game: FreeToPlayGame) {
  const { top, bottom } = useSafeAreaInsets();
  const router = useGameRouter();
  useAuthGuard();
  return (
    <ModalFrame size="fullscreen" label="Game" onClose={router.dismiss}>
      <View className="flex-1 justify-center bg-bg-default" style={{ paddingTop: top, paddingBottom: bottom }}>
        {/* The vendor knows nothing of a break that a player takes here. */}
        <PlayGate action={{ text: 'Return to Sportsbook', onPress: router.dismiss }}>
          <GamePage game={game} router={router} />
        </PlayGate>
      </View>
    </ModalFrame>
  );
}

function GamePage({ game, router }: { game: FreeToPlayGame; router: GameRouter }) {
  const { slugUrl } = game;
  const { data, isError, refetch } = useFetchFreeToPlayGameUrl(game);
  const [isLoaded, setIsLoaded] = useState(false);
  const reportLaunch = useLaunchReport(slugUrl);
  const url = data?.url;
  // An answer without an address, null included, counts as a failure just as an error does. While
  // data is undefined the request is still open or hasn't started.
  const hasFailed = isError || (data !== undefined && !url);

  function hear({ data: message, origin }: PageMessage) {
    // Must stay ahead of the strategies: in a browser even a message that can't be read closes the
    // game, so a foreign sender has to be dropped before that.
    if (!isGameOrigin(origin)) return;
    const act = Platform.OS === 'web' ? low6GameMessageStrategyWeb : low6GameMessageStrategy;
    // The strategies parse JSON text, so a message that arrives as an object is turned back into
    // text first.
    act({ data: typeof message === 'string' ? message : JSON.stringify(message), router });
  }

  // The page is mounted beneath the cover, because it has to load before onLoad can take the cover
  // away. Retry is offered only after a failure, not while the first request runs.
  return (
    <View className="flex-1 bg-fg-global-black">
      {url ? (
        <PageView
          url={url}
          title="Game"
          style={{ flex: 1 }}
          scriptBeforeLoad={Platform.OS === 'web' ? undefined : postMessageShim()}
          onMessage={hear}
          onLoad={() => {
            setIsLoaded(true);
            reportLaunch();
          }}
        />
      ) : null}
      {!isLoaded && (
        <View className="bg-fg-global-black" style={StyleSheet.absoluteFill}>
          <Low6GameLoading
            slugUrl={slugUrl}
            cleanUp={router.dismiss}
            onRetry={hasFailed ? () => void refetch() : undefined}
          />
        </View>
      )}
    </View>
  );
}
