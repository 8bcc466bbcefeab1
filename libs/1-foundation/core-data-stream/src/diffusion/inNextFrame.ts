import { AppState } from 'react-native';

const LOOK_EVERY_MS = 1000;

/**
 * Runs the work in the next animation frame. An app out of sight gets none: what a stream sends for
 * hours would pile up, and whoever comes back would watch old prices pass by. There the work runs
 * after a moment all the same, or with the first frame after the return on a phone, whose timers stand
 * still too. It is told that nobody has seen what came meanwhile, so that it does all of it at once.
 */
export function inNextFrame(work: (isSeen: boolean) => void): void {
  let isDone = false;
  let wasAway = AppState.currentState === 'background';
  const subscription = AppState.addEventListener('change', (state) => {
    wasAway ||= state === 'background';
  });
  const run = (isSeen: boolean) => {
    if (isDone) return;
    isDone = true;
    clearInterval(timer);
    subscription.remove();
    work(isSeen);
  };
  const timer = setInterval(() => {
    // A busy app may go a second without a frame too; its next one will come.
    if (AppState.currentState === 'background') run(false);
  }, LOOK_EVERY_MS);
  requestAnimationFrame(() => run(!wasAway));
}
