import { CONTROL, isThere, isUsable, stopsIn } from './controls';
import { makeStripsOneStop } from './strips';

const DIALOG = '[role="dialog"]';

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

/** For links that skip to a part of the page. On its first control the focus can be seen. */
export function enterPart(part: Element | null): void {
  const [first] = part ? stopsIn(part) : [];
  if (first) first.focus();
  else if (part instanceof HTMLElement) focusOn(part);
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

interface OpenDialog {
  /** The element with the role "dialog", or one around it. */
  root: HTMLElement;
  zIndex: number;
  onEscape: () => void;
}

// From the lowest to the one on top; of two with the same z-index the later one is higher.
const openDialogs: OpenDialog[] = [];

/** The one dialog that answers the keyboard. A frame may lie in a page that another page covers. */
const topDialog = () => openDialogs.findLast(({ root }) => isThere(root))?.root;

/** What a person last gave the focus to. */
let control: Element | null = null;
let goOn = () => {};
let next: Node | null = null;
/** What has the focus in place of the control, which may be switched on again. */
let standIn: Element | null = null;
let isPlacing = false;
let isWaiting = false;

const hasFallen = () => document.activeElement === document.body || document.activeElement === standIn;
/** What has the focus, or had it when it fell. */
export const focusHolder = (): Element | null => (hasFallen() ? control : document.activeElement);

/** Whether the dialog on top took the focus, which belongs nowhere else. */
function enterTopDialog(): boolean {
  const root = topDialog();
  const panel = root?.matches(DIALOG) ? root : root?.querySelector<HTMLElement>(DIALOG);
  const held = focusHolder();
  if (!panel || (held && root?.contains(held) && isThere(held))) return false;
  return focusOn(panel);
}

/** Decides alone where a fallen focus goes, whoever noticed it first and however late the browser dropped it. */
function settle(): void {
  isWaiting = false;
  if (enterTopDialog() || !control || !hasFallen()) return;
  const follower = next instanceof HTMLElement && isUsable(next) && !next.matches(CONTROL) ? next : null;
  isPlacing = true;
  if (document.activeElement === standIn || !follower || !focusOn(follower)) goOn();
  isPlacing = false;
  standIn = document.activeElement;
}

/** Not at once: pages and dialogs that open or close have a place of their own for the focus, and come first. */
function settleSoon(): void {
  if (isWaiting) return;
  isWaiting = true;
  requestAnimationFrame(() => requestAnimationFrame(settle));
}

/**
 * When the focused control goes away or is switched off, browsers let the focus fall to the whole page, and a screen
 * reader says nothing. With this it goes on where the control was: in the dialog whose content changed, in what
 * follows the control, or else in what was around it.
 */
function keepFocusInPlace(): void {
  const changes = new MutationObserver((records) => {
    const removal = records.find(({ removedNodes }) => [...removedNodes].some((node) => node.contains(control)));
    if (removal) next = removal.nextSibling;
    settleSoon();
  });

  document.addEventListener('focusin', ({ target }) => {
    if (isPlacing || !(target instanceof Element)) return;
    control = target;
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
      else settleSoon();
    });
  });
}

/** All that browsers leave to the page once its content changes, or its controls stand in strips. */
export function steerFocus(): void {
  makeStripsOneStop();
  keepFocusInPlace();
}

function keepTabInside(root: HTMLElement, event: KeyboardEvent) {
  const stops = stopsIn(root);
  const current = document.activeElement;
  const ahead = event.shiftKey ? Node.DOCUMENT_POSITION_PRECEDING : Node.DOCUMENT_POSITION_FOLLOWING;
  if (current && root.contains(current) && stops.some((stop) => current.compareDocumentPosition(stop) & ahead)) return;
  event.preventDefault();
  stops.at(event.shiftKey ? -1 : 0)?.focus();
}

function onUnclaimedKey(listener: (event: KeyboardEvent) => void): () => void {
  const onKeyDown = (event: KeyboardEvent) => {
    // Text boxes stop their keys from bubbling. Any other control may claim a key first.
    const isTyping = event.target instanceof HTMLInputElement || event.target instanceof HTMLTextAreaElement;
    if (event.eventPhase === Event.CAPTURING_PHASE && !isTyping) return;
    if (!event.defaultPrevented && !event.isComposing) listener(event);
  };
  document.addEventListener('keydown', onKeyDown, true);
  document.addEventListener('keydown', onKeyDown);
  return () => {
    document.removeEventListener('keydown', onKeyDown, true);
    document.removeEventListener('keydown', onKeyDown);
  };
}

/**
 * Focus moves into the dialog and stays there; Escape asks to close. The returned function gives the focus back to
 * what had it before or, if a field of the dialog has taken it already, to the `opener`.
 */
export function openDialog(dialog: OpenDialog, opener: Element | null): () => void {
  const { root, zIndex, onEscape } = dialog;
  const giveBack = rememberPlace(root.contains(document.activeElement) ? opener : focusHolder());
  openDialogs.splice(openDialogs.findLastIndex((other) => other.zIndex <= zIndex) + 1, 0, dialog);
  enterTopDialog();

  // What should have the focus may come later than the dialog.
  const changes = new MutationObserver(settleSoon);
  changes.observe(root, { subtree: true, childList: true });

  const stopKeys = onUnclaimedKey((event) => {
    if (topDialog() !== root) return;
    if (event.key === 'Tab') keepTabInside(root, event);
    if (event.key === 'Escape') {
      event.preventDefault();
      onEscape();
    }
  });

  return () => {
    stopKeys();
    changes.disconnect();
    openDialogs.splice(openDialogs.indexOf(dialog), 1);
    giveBack(root);
    enterTopDialog();
  };
}

/** For what lies over a page and is no dialog: Escape belongs to it while no dialog is open. */
export const onEscape = (listener: () => void): (() => void) =>
  onUnclaimedKey((event) => {
    if (event.key !== 'Escape' || topDialog()) return;
    event.preventDefault();
    listener();
  });
