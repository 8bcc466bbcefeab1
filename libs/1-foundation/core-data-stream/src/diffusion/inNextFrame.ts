import { AppState } from 'react-native';

const LOOK_EVERY_MS = 1000;

/**
 * Runs the work in the next animation frame. An app out of sight gets none: what a stream sends for
 * hours would pile up, and whoever comes back would watch old prices pass by. There the work runs
 * after a moment all the same, and is told that no frame has to wait for it.
 */
export function inNextFrame(work: (isSeen: boolean) => void): void {
  let isDone = false;
  const run = (isSeen: boolean) => {
    if (isDone) return;
    isDone = true;
    clearInterval(timer);
    work(isSeen);
  };
  const timer = setInterval(() => {
    // A busy app may go a second without a frame too; its next one will come.
    if (AppState.currentState === 'background') run(false);
  }, LOOK_EVERY_MS);
  requestAnimationFrame(() => run(true));
}
