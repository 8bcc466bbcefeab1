import { settleWithin } from '@varantis/platform';
import { when } from '@varantis/state';
import { useEffect, useState } from 'react';
import { appStartupChecksComplete$, finishStep, isHomeDrawn$, onboardingStore$ } from '../store/onboardingStore';

const SHOWN_AT_LEAST_MS = 1000;
/** Only for a page that never gets drawn: one that is shown half drawn would be begun anew. */
const LONGEST_DRAWING_MS = 5000;

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/**
 * Moves on from the splash once the checks are done, but not before anybody could see it. It waits without
 * a change of state, which would make React begin the page behind the splash anew.
 */
export function useSplashStartupTime({ autoAdvance }: { autoAdvance: boolean }): void {
  const [shownAt] = useState(() => performance.now());
  useEffect(() => {
    if (!autoAdvance) return undefined;
    let isShown = true;
    const moveOn = async () => {
      await when(appStartupChecksComplete$);
      await pause(Math.max(0, SHOWN_AT_LEAST_MS - (performance.now() - shownAt)));
      const [, next] = onboardingStore$.onboardingSteps.peek();
      if (next === 'ready') await settleWithin(async () => when(isHomeDrawn$), LONGEST_DRAWING_MS, true);
      if (isShown) finishStep('splash');
    };
    void moveOn();
    return () => {
      isShown = false;
    };
  }, [autoAdvance, shownAt]);
}
