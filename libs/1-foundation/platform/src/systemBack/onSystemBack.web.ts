const listeners: (() => void)[] = [];

/** The player's last step through the browser's history, as it began. */
let step: { distance: number; pageId: unknown } | null = null;
/** Waits until the browser is where it was. */
let afterReturn: (() => void) | null = null;

/** The router's name for the page of an entry. */
const pageIdOf = (state: unknown) => (state as { id?: unknown } | null)?.id;

function noteStep({ navigationType, userInitiated, destination }: NavigateEvent) {
  const from = window.navigation.currentEntry?.index;
  const isStep = navigationType === 'traverse' && userInitiated && from !== undefined;
  step = isStep ? { distance: destination.index - from, pageId: pageIdOf(window.history.state) } : null;
}

function onPopState(event: PopStateEvent) {
  if (afterReturn) {
    event.stopImmediatePropagation();
    const call = afterReturn;
    afterReturn = null;
    call();
    return;
  }
  const taken = step;
  step = null;
  if (!taken || taken.distance >= 0) return;
  const listener = listeners.at(-1);
  if (listener) {
    event.stopImmediatePropagation();
    afterReturn = listener;
    window.history.go(-taken.distance);
  } else if (taken.pageId && taken.pageId === pageIdOf(event.state)) {
    // The copy of a page lay above it, and nothing listens any more: the player wants to leave both.
    event.stopImmediatePropagation();
    window.history.back();
  }
}

// Older browsers don't tell a step back from one ahead: there, back shows the page before.
const canTell = () => 'navigation' in window;

/** Called before the router listens: of two listeners the first one comes first, and the router must hear nothing of a step that is taken back here. */
export function watchSystemBack(): void {
  if (!canTell()) return;
  window.navigation.addEventListener('navigate', noteStep);
  window.addEventListener('popstate', onPopState);
}

/** The phone's or the browser's own back calls the listener that came last, instead of showing the page before. */
export function onSystemBack(listener: () => void): () => void {
  if (!canTell()) return () => {};
  const { currentEntry } = window.navigation;
  const before = window.navigation.entries()[(currentEntry?.index ?? 0) - 1];
  // Back would leave the app, and nothing could be kept. So it gets a copy of this page to go back to.
  if (!before?.sameDocument) window.history.pushState(window.history.state, '');
  listeners.push(listener);
  return () => void listeners.splice(listeners.indexOf(listener), 1);
}
