import type { StartupTiming } from './startupTiming.types';

/** A page can't tell how it was left; a test writes "true" here to stand for a closed app. */
const FINISHED_KEY = 'startup.userFinished';

let interactiveAt: number | undefined;

/** The page's clock begins with its address, which is as near to a cold start as a page gets. */
export const startupTiming: StartupTiming = {
  markAppInteractive() {
    interactiveAt ??= Math.round(performance.now());
  },
  getStartupMetrics: () =>
    interactiveAt === undefined
      ? { startupType: 'cold', ttfdMs: -1, error: 'Not interactive yet' }
      : { startupType: 'cold', ttfdMs: interactiveAt },
  getStartupType: () => 'cold',
  consumeUserFinishedFlag() {
    try {
      const finished = localStorage.getItem(FINISHED_KEY) === 'true';
      if (finished) localStorage.removeItem(FINISHED_KEY);
      return finished;
    } catch {
      return false;
    }
  },
};
