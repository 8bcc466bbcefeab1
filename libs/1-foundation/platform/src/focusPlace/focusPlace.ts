/** A phone's screen reader finds the next place by itself when what it stood on goes away. */
export function steerFocus(): void {}

/** Only the browser's pages and dialogs ask for these. */
export const enterPart = (_part: unknown): void => {};
export const rememberPlace =
  (_control: unknown): ((leaving?: unknown) => void) =>
  () => {};
export const focusHolder = (): Element | null => null;
export const openDialog =
  (_dialog: { root: unknown; zIndex: number; onEscape: () => void }, _opener: unknown): (() => void) =>
  () => {};
export const onEscape =
  (_listener: () => void): (() => void) =>
  () => {};
