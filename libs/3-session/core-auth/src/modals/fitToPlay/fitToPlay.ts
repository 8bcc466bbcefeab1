import { observable } from '@varantis/state';

export interface FitToPlayOptions {
  onDecline?: () => void;
}

export const fitToPlay$ = observable({ isOpen: false });

let onAccept: (() => void) | undefined;
let onDecline: (() => void) | undefined;

/** Closes before it acts: the action may ask again. */
function answer(action: (() => void) | undefined): void {
  onAccept = undefined;
  onDecline = undefined;
  fitToPlay$.isOpen.set(false);
  action?.();
}

export const fitToPlayActions = {
  /** One question at a time: a second one replaces the first, whose action never runs. */
  open(action: () => void, options: FitToPlayOptions = {}): void {
    onAccept = action;
    onDecline = options.onDecline;
    fitToPlay$.isOpen.set(true);
  },
  accept: () => answer(onAccept),
  cancel: () => answer(onDecline),
  /** Closes the question about this action, if it is still the open one, without an answer. */
  withdraw(action: () => void): void {
    if (onAccept === action) answer(undefined);
  },
};
