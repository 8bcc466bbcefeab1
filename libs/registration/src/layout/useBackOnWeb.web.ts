import { useEffect, useEffectEvent } from 'react';

// An overlay is no page: the browser's "back" would take away the page below it, or leave the site. So an
// open overlay lies on a second entry of the same page. The router knows its entries by their id, which
// both have, and hears nothing of the step between them.

interface Entry {
  id?: string;
  isOverlay?: true;
}

const entry = () => (window.history.state ?? {}) as Entry;

let overlayId: string | undefined;
/** The overlay's entry is the one that a "back" would leave. */
let isOnTop = false;
let onBack: (() => void) | undefined;

function cover(): void {
  const { id } = entry();
  overlayId = id;
  isOnTop = true;
  window.history.pushState({ id, isOverlay: true } satisfies Entry, '');
}

function follow(event: PopStateEvent): void {
  const { id, isOverlay } = entry();
  const wasOnTop = isOnTop;
  isOnTop = isOverlay === true;
  if (!wasOnTop || isOnTop || id !== overlayId) return;
  event.stopImmediatePropagation();
  if (!onBack) {
    // The overlay has gone by itself, so this step was one that nobody saw.
    window.history.back();
    return;
  }
  cover();
  onBack();
}

let isFollowing = false;

/** The browser's "back" calls `onBack` in place of leaving the page, for as long as the overlay is open. */
export function useBackOnWeb(isOpen: boolean, back: () => void = () => {}): void {
  const latest = useEffectEvent(back);
  useEffect(() => {
    if (!isOpen) return undefined;
    // Before the router, which listens to the same event.
    if (!isFollowing) window.addEventListener('popstate', follow, { capture: true });
    isFollowing = true;
    const mine = () => latest();
    onBack = mine;
    if (!isOnTop || entry().id !== overlayId) cover();
    return () => {
      if (onBack === mine) onBack = undefined;
    };
  }, [isOpen]);
}
