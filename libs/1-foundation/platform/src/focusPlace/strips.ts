import { stopsIn } from './controls';

/** Tabs, chips and rows of cards. Screen readers announce these roles with their keys, which browsers leave to the page. */
const STRIP = '[role="menubar"], [role="tablist"], [role="toolbar"]';
const CHOSEN = '[aria-selected="true"], [aria-current]:not([aria-current="false"])';
/** They have arrow keys of their own. */
const TAKES_ARROWS = 'input, textarea, select, [role="slider"], [role="radio"]';

const lastFocused = new WeakMap<Element, Element>();

/** Where Tab enters a strip: at the chosen item, or else where the player was before. */
const entryOf = (strip: Element, stops: HTMLElement[]) =>
  stops.find((stop) => stop === document.activeElement) ??
  stops.find((stop) => stop.matches(CHOSEN)) ??
  stops.find((stop) => stop === lastFocused.get(strip)) ??
  stops[0];

/** The browser moves the focus by itself, right after this event: until then all other items are out of its way. */
function passOverStrips(event: KeyboardEvent): void {
  if (event.key !== 'Tab') return;
  const passedOver = [...document.querySelectorAll<HTMLElement>(STRIP)].flatMap((strip) => {
    const stops = stopsIn(strip);
    const entry = entryOf(strip, stops);
    return entry ? [strip, ...stops].filter((stop) => stop !== entry && stop.tabIndex >= 0) : [];
  });
  const before = passedOver.map((stop) => stop.getAttribute('tabindex'));
  for (const stop of passedOver) stop.tabIndex = -1;
  setTimeout(() => {
    for (const [index, stop] of passedOver.entries()) {
      const value = before[index];
      if (typeof value === 'string') stop.setAttribute('tabindex', value);
      else stop.removeAttribute('tabindex');
    }
  });
}

function moveInStrip(event: KeyboardEvent): void {
  const { key, target, defaultPrevented, altKey, ctrlKey, metaKey, shiftKey } = event;
  if (defaultPrevented || altKey || ctrlKey || metaKey || shiftKey) return;
  const strip = target instanceof Element && !target.matches(TAKES_ARROWS) && target.closest(STRIP);
  if (!strip) return;
  const stops = stopsIn(strip);
  // A strip of pictures: the browser scrolls it.
  if (stops.length === 0) return;
  const current = stops.indexOf(target as HTMLElement);
  const places: Record<string, number | undefined> = {
    ArrowRight: (current + 1) % stops.length,
    ArrowLeft: Math.max(current, 0) - 1,
    Home: 0,
    End: -1,
  };
  const place = places[key];
  if (place === undefined) return;
  event.preventDefault();
  stops.at(place)?.focus();
}

/** Makes every strip one stop of the Tab key; inside it the arrows, Home and End lead from item to item. */
export function makeStripsOneStop(): void {
  // Before a dialog looks for the end of its own round.
  document.addEventListener('keydown', passOverStrips, true);
  document.addEventListener('keydown', moveInStrip);
  document.addEventListener('focusin', ({ target }) => {
    const strip = target instanceof Element && target.closest(STRIP);
    if (strip && strip !== target) lastFocused.set(strip, target as Element);
  });
}
