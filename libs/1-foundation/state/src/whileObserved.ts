import { internal, type ObservableParam } from '@legendapp/state';

/**
 * Runs `start` when the value, or a field of it, gets its first observer, and what `start` returned when
 * the last one has gone. Reading starts nothing, and an observer that is replaced at once stops nothing.
 *
 * The package's `synced` can do nearly this, but it keeps each value in a global list for good.
 */
export function whileObserved(value$: ObservableParam, start: () => () => void): void {
  const node = internal.getNode(value$);
  let observers = node.numListenersRecursive;
  let stop: (() => void) | undefined;

  function settle(): void {
    if (observers > 0) {
      stop ??= start();
    } else {
      stop?.();
      stop = undefined;
    }
  }

  Object.defineProperty(node, 'numListenersRecursive', {
    get: () => observers,
    set(count: number) {
      if (count === 0 || observers === 0) queueMicrotask(settle);
      observers = count;
    },
  });
  if (observers > 0) queueMicrotask(settle);
}
