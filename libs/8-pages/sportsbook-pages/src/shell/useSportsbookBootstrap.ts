import {
  connectLivescoresDiffusion,
  connectMicrobettingDiffusion,
  connectPricingDiffusion,
} from '@varantis/core-data-stream/sportsbook';
import { whenIdle } from '@varantis/platform';
import { ROUTES, userPreferences$ } from '@varantis/sportsbook-shared';
import { useValue } from '@varantis/state';
import type { useRouter } from 'expo-router';
import { useEffect, useRef } from 'react';

interface BootstrapOptions {
  router: Pick<ReturnType<typeof useRouter>, 'replace'>;
  showCasino: boolean;
  /** The home page is what the player sees. On a phone the first render doesn't know yet. */
  isAtHome: boolean | undefined;
  /** It is another page of the sportsbook. */
  isElsewhere?: boolean;
}

/** A lapsed session and an outage take the tabs away and mount them anew, which is no second launch. */
export const launch = { isOver: false };

/** What runs for as long as the sportsbook's tabs are mounted. */
export function useSportsbookBootstrap({ router, showCasino, isAtHome, isElsewhere }: BootstrapOptions): void {
  useEffect(() => {
    whenIdle(() => {
      // Each opens by itself: a slow one holds up none of the others.
      void connectPricingDiffusion();
      void connectLivescoresDiffusion();
      void connectMicrobettingDiffusion();
    });
  }, []);

  const homeDefault = useValue(userPreferences$.homeDefault);
  // Whoever opened a link, logs in or has gone elsewhere is where they want to be. The preference may come after that.
  const isStarting = useRef(true);
  useEffect(() => {
    if (isAtHome === false) isStarting.current = false;
    if (isElsewhere || (isAtHome && !isStarting.current)) launch.isOver = true;
    if (!isAtHome || launch.isOver || homeDefault !== 'casino' || !showCasino) return;
    isStarting.current = false;
    router.replace(ROUTES.CASINO.path());
  }, [homeDefault, showCasino, isAtHome, isElsewhere, router]);
}
