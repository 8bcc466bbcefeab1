import { useValue } from '@varantis/state';
import { useEffect, useState } from 'react';
import { appStartupChecksComplete$, finishStep } from '../store/onboardingStore';

const SHOWN_AT_LEAST_MS = 1000;

/** Moves on from the splash once the checks are done, but not before anybody could see it. */
export function useSplashStartupTime({ autoAdvance }: { autoAdvance: boolean }): void {
  const [shownAt] = useState(() => Date.now());
  const isComplete = useValue(appStartupChecksComplete$);
  useEffect(() => {
    if (!autoAdvance || !isComplete) return undefined;
    const left = Math.max(0, SHOWN_AT_LEAST_MS - (Date.now() - shownAt));
    const timer = setTimeout(() => finishStep('splash'), left);
    return () => clearTimeout(timer);
  }, [autoAdvance, isComplete, shownAt]);
}
