import type { StartupTiming } from './startupTiming.types';

type NativePerformance = Performance & { rnStartupTiming?: { startTime?: number | null } };

let interactiveAt: number | undefined;

/**
 * The runtime knows when the process began to start. It doesn't know how the last run ended, so no
 * session is taken for closed by the player.
 */
export const startupTiming: StartupTiming = {
  markAppInteractive() {
    interactiveAt ??= performance.now();
  },
  getStartupMetrics() {
    const startedAt = (performance as NativePerformance).rnStartupTiming?.startTime;
    if (typeof startedAt !== 'number') return { startupType: 'cold', ttfdMs: -1, error: 'The start was not timed' };
    if (interactiveAt === undefined) return { startupType: 'cold', ttfdMs: -1, error: 'Not interactive yet' };
    return { startupType: 'cold', ttfdMs: interactiveAt - startedAt };
  },
  getStartupType: () => 'cold',
  consumeUserFinishedFlag: () => false,
};
