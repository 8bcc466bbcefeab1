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
}

/** What runs for as long as the sportsbook's tabs are mounted. */
export function useSportsbookBootstrap({ router, showCasino }: BootstrapOptions): void {
  useEffect(() => {
    whenIdle(() => {
      // Each opens by itself: a slow one holds up none of the others.
      void connectPricingDiffusion();
      void connectLivescoresDiffusion();
      void connectMicrobettingDiffusion();
    });
  }, []);

  const homeDefault = useValue(userPreferences$.homeDefault);
  const hasRedirected = useRef(false);
  useEffect(() => {
    if (hasRedirected.current || homeDefault !== 'casino' || !showCasino) return;
    hasRedirected.current = true;
    router.replace(ROUTES.CASINO.path());
  }, [homeDefault, showCasino, router]);
}
