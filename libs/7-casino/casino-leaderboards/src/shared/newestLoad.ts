import { jurisdictionScope, playerScope } from '@varantis/platform';

interface Outcome<T> {
  done: (result: T) => void;
  failed?: (error: Error) => void;
}

/** Of several loads of the same thing the newest counts, and none that was asked for another player or place. */
export function createNewestLoad() {
  let newest = 0;
  return {
    async run<T>(load: () => Promise<T>, { done, failed }: Outcome<T>): Promise<void> {
      const own = (newest += 1);
      const marks = [playerScope.mark(), jurisdictionScope.mark()] as const;
      const isWanted = () => own === newest && playerScope.isCurrent(marks[0]) && jurisdictionScope.isCurrent(marks[1]);
      const result = await load().then(
        (value) => ({ value }),
        (error: unknown) => ({ error: error instanceof Error ? error : new Error(String(error)) }),
      );
      if (!isWanted()) return;
      if ('value' in result) done(result.value);
      else failed?.(result.error);
    },
    cancel: () => void (newest += 1),
  };
}
