import { observable, synced, type Observable } from '@varantis/state';

/**
 * An observable value behind a subscription: its first observer starts it, the end of the last one
 * stops it, and the next observer starts it again. Reading it once starts nothing.
 */
export function streamValue<Value extends object>(
  initial: Value,
  start: (set: (value: Value) => void) => () => void,
): Observable<Value> {
  const value$ = observable(
    synced<Value>({
      initial,
      subscribe: ({ node, value$: self$, update }) => {
        let wanted = true;
        let stop: (() => void) | undefined;
        // The store package asks for a subscription at the first read already. Observers register
        // right after it, or, in a view, when it is committed.
        queueMicrotask(() => {
          if (!wanted) return;
          if (node.numListenersRecursive > 0) {
            stop = start((value) => update({ value, mode: 'set' }));
          } else {
            // An observer that comes and goes hands the subscription back until a real one comes.
            self$.onChange(() => {})();
          }
        });
        return () => {
          wanted = false;
          stop?.();
        };
      },
    }),
  );
  return value$ as unknown as Observable<Value>;
}
