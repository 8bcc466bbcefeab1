import { CLOSE_GUARD_MS } from './closeGuard';

/** A finger never hits the same point twice. */
const NEAR = 32;

/**
 * A browser shows the page below at once: the second tap of a double tap on "Close" would press
 * whatever stands there. Called while the first one is being handled.
 */
export function ignoreSecondTap(): void {
  const first = globalThis.event;
  if (!(first instanceof MouseEvent)) return;
  const swallow = (event: MouseEvent) => {
    if (Math.hypot(event.clientX - first.clientX, event.clientY - first.clientY) > NEAR) return;
    event.preventDefault();
    event.stopPropagation();
  };
  document.addEventListener('click', swallow, true);
  setTimeout(() => document.removeEventListener('click', swallow, true), CLOSE_GUARD_MS);
}

/** Whether the press being handled ends a double tap on what has just opened this page: nobody means to close it. */
export const isSecondTap = (): boolean => globalThis.event instanceof MouseEvent && globalThis.event.detail > 1;
