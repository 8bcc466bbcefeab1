const CONTROL = 'a[href], button, input, select, textarea, iframe, [tabindex="0"]';

/** Drawn, and not below a page or dialog that covers it. */
const isThere = (element: Element) => element.getClientRects().length > 0 && !element.closest('[inert]');
const isUsable = (element: Element) => isThere(element) && !element.matches(':disabled');

function focusOn(element: HTMLElement): boolean {
  if (!element.matches(CONTROL) && !element.hasAttribute('tabindex')) {
    // Anything can take the focus for once. As it is no control, a second press of Enter does nothing there.
    element.tabIndex = -1;
    element.style.outline = 'none';
    const reset = () => {
      element.removeAttribute('tabindex');
      element.style.outline = '';
    };
    element.addEventListener('blur', reset, { once: true });
  }
  element.focus({ preventScroll: true });
  return document.activeElement === element;
}

/** The element and all that it stands in, nearest first. */
function placesOf(element: Element | null): HTMLElement[] {
  const places: HTMLElement[] = [];
  for (let place = element; place && place !== document.body; place = place.parentElement) {
    if (place instanceof HTMLElement) places.push(place);
  }
  return places;
}

const TITLE_WAIT_MS = 200;

/**
 * Where another page took the place of the one with the control, a screen reader goes on with its title. That page may
 * still be loading, and comes first if it has a field to begin with.
 */
function goOnWithTitle(place: Element | null, looksLeft = 15, title?: Element): void {
  setTimeout(() => {
    if (document.activeElement !== place || looksLeft === 0) return;
    if (title instanceof HTMLElement && isUsable(title)) focusOn(title);
    else goOnWithTitle(place, looksLeft - 1, [...(place?.querySelectorAll('h1') ?? [])].find(isUsable));
  }, TITLE_WAIT_MS);
}

/**
 * Remembers where a control stands. The returned function gives the focus back to it or, when it is gone, to what is
 * left nearest around it. Whoever has the focus by then keeps it, except for what is `leaving`.
 */
export function rememberPlace(control: Element | null): (leaving?: Element) => void {
  const places = placesOf(control);
  return (leaving) => {
    const left = places.filter(isUsable);
    const current = document.activeElement ?? document.body;
    const isFree = current !== left[0] && (current.contains(left[0] ?? null) || leaving?.contains(current));
    if (!isFree || !left.some(focusOn) || left[0] === control || control?.matches(':disabled')) return;
    goOnWithTitle(document.activeElement);
  };
}

/**
 * When the focused control goes away or is switched off, browsers let the focus fall to the whole page, and a screen
 * reader says nothing. With this it goes on where the control was: in what follows it, or else in what was around it.
 */
export function keepFocusInPlace(): void {
  let control: Element | null = null;
  let dialog: HTMLElement | null = null;
  let goOn = () => {};
  let next: Node | null = null;
  /** What has the focus in place of the control, which may be switched on again. */
  let standIn: Element | null = null;
  let isPlacing = false;
  let isWaiting = false;

  const look = () => {
    isWaiting = false;
    const current = document.activeElement;
    if (!control || (current !== document.body && current !== standIn)) return;
    if (dialog && isThere(dialog) && !isThere(control)) {
      // So does a dialog itself when its content changes. A busy browser may drop the focus only after that.
      dialog.focus({ preventScroll: true });
      return;
    }
    const follower = next instanceof HTMLElement && isUsable(next) && !next.matches(CONTROL) ? next : null;
    isPlacing = true;
    if (current === standIn || !follower || !focusOn(follower)) goOn();
    isPlacing = false;
    standIn = document.activeElement;
  };

  const lookSoon = () => {
    if (isWaiting) return;
    isWaiting = true;
    // Pages and dialogs that open or close have a place of their own for the focus, and come first.
    requestAnimationFrame(() => requestAnimationFrame(look));
  };

  const changes = new MutationObserver((records) => {
    const removal = records.find(({ removedNodes }) => [...removedNodes].some((node) => node.contains(control)));
    if (removal) next = removal.nextSibling;
    lookSoon();
  });

  document.addEventListener('focusin', ({ target }) => {
    if (isPlacing || !(target instanceof Element)) return;
    control = target;
    dialog = target.closest<HTMLElement>('[role="dialog"]');
    goOn = rememberPlace(target);
    next = null;
    standIn = null;
    changes.disconnect();
    // Only what is directly around the control: the prices that move elsewhere cost nothing.
    for (const place of placesOf(target)) {
      changes.observe(place, { childList: true, attributeFilter: ['disabled', 'inert'] });
    }
  });

  document.addEventListener('focusout', ({ target, relatedTarget }) => {
    if (relatedTarget || isPlacing) return;
    queueMicrotask(() => {
      if (document.activeElement !== document.body || !(target instanceof Element)) return;
      // Somebody who pressed beside a field has left it, whatever becomes of the field.
      if (isUsable(target)) control = null;
      // A busy browser takes the focus from a covered control long after the change that covered it.
      else lookSoon();
    });
  });
}
