import { useEffect, useId, useRef, useState } from 'react';
import { playerScope } from './playerScope';
import { LATE_MS } from './useIsLate';

type RunState = 'idle' | 'running' | 'late' | 'failed';

/** How a run ended, for whoever still waits for it. */
type RunOutcome<Result> = { done: Result } | { failed: unknown };

/**
 * An action behind a control, once at a time: a second press comes before the control is drawn as busy. A run that ends
 * after the view is gone, the player has changed or `letGo` was called gives nothing, so a late outcome moves nobody:
 *
 *     const outcome = await save.run(limits);
 *     if (outcome && 'done' in outcome) close();
 *
 * `isLate` says that no answer has come for long. Then say what is being found out, and offer a way to leave.
 */
export function useOneRun<Args extends unknown[], Result>(action: (...args: Args) => Promise<Result>) {
  const [state, setState] = useState<RunState>('idle');
  const current = useRef<object | null>(null);
  const id = useId();

  /** Waits no longer. The action itself goes on, and another run may begin. */
  const letGo = () => {
    current.current = null;
    setState('idle');
  };

  useEffect(() => {
    const unregister = playerScope.register({
      name: `a run of ${id}`,
      reset: () => {
        current.current = null;
        setState('idle');
      },
    });
    return () => {
      current.current = null;
      unregister();
    };
  }, [id]);

  async function run(...args: Args): Promise<RunOutcome<Result> | undefined> {
    if (current.current) return undefined;
    const own = {};
    current.current = own;
    const isWanted = () => current.current === own;
    setState('running');
    const timer = setTimeout(() => isWanted() && setState('late'), LATE_MS);
    let outcome: RunOutcome<Result>;
    try {
      outcome = { done: await action(...args) };
    } catch (failure) {
      outcome = { failed: failure };
    }
    clearTimeout(timer);
    if (!isWanted()) return undefined;
    current.current = null;
    setState('failed' in outcome ? 'failed' : 'idle');
    return outcome;
  }

  return {
    run,
    letGo,
    isRunning: state === 'running' || state === 'late',
    isLate: state === 'late',
    hasFailed: state === 'failed',
  };
}
