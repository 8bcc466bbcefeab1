export const CONTROL = 'a[href], button, input, select, textarea, iframe, [tabindex="0"]';

/** Drawn, and not below a page or dialog that covers it. */
export const isThere = (element: Element) => element.getClientRects().length > 0 && !element.closest('[inert]');
export const isUsable = (element: Element) => isThere(element) && !element.matches(':disabled');

/** What the Tab key reaches inside an element, in its order. */
export const stopsIn = (root: Element) =>
  [...root.querySelectorAll<HTMLElement>(CONTROL)].filter((element) => element.tabIndex >= 0 && isUsable(element));
