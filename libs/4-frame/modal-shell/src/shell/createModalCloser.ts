import { CLOSE_GUARD_MS } from './closeGuard';

/** The rules of closing: hooks in order, each modal left once. `leave` takes the modal off its navigator. */
export function createModalCloser(leave: () => void) {
  // Replaced on every change, never edited: a hook that unregisters another can't make `close` skip one.
  let callbacks: readonly (() => void)[] = [];
  let closing = false;
  let reset: ReturnType<typeof setTimeout> | undefined;

  const forgetTimer = () => {
    clearTimeout(reset);
    reset = undefined;
  };

  return {
    close(): void {
      if (closing) return;
      closing = true;
      for (const callback of callbacks) {
        try {
          callback();
        } catch (error) {
          console.error('[ModalShell] onDismiss callback error:', error);
        }
      }
      leave();
      forgetTimer();
      reset = setTimeout(() => {
        closing = false;
        reset = undefined;
      }, CLOSE_GUARD_MS);
    },
    onDismiss(callback: () => void): () => void {
      callbacks = [...callbacks, callback];
      return () => {
        callbacks = callbacks.filter((each) => each !== callback);
      };
    },
    /** Another screen is in front now: what was registered for the former one no longer counts. */
    startAnew(): void {
      closing = false;
      forgetTimer();
      callbacks = [];
    },
    stop: forgetTimer,
  };
}
