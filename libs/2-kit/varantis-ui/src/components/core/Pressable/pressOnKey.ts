import type { KeyboardEvent } from 'react';

/** A key handler for the web that clicks its element, so the key takes the same path as a press. */
const pressOn = (key: string) => (event: KeyboardEvent<HTMLElement>) => {
  if (event.key !== key || event.target !== event.currentTarget) return;
  // Space would scroll the page, and Enter would go on to whatever takes the focus next.
  event.preventDefault();
  if (!event.repeat) event.currentTarget.click();
};

export const pressOnEnter = pressOn('Enter');
export const pressOnSpace = pressOn(' ');
