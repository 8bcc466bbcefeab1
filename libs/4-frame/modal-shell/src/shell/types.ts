import type { ModalShellSize, ModalShellSizePreset } from '../size/modalShellSizes';

export interface ModalShellState {
  /** Whether the player may swipe the modal away; on a desktop page, close it from outside. */
  dismissable: boolean;
  showCloseButton: boolean;
  title: string | null;
  useDefaultLayout: boolean;
  size: ModalShellSize;
}

export interface ModalShell {
  /** Closes the whole modal with every screen inside it, after the dismiss hooks. */
  close: () => void;
  setDismissable: (dismissable: boolean) => void;
  setShowCloseButton: (show: boolean) => void;
  setTitle: (title: string | null) => void;
  setUseDefaultLayout: (use: boolean) => void;
  setSize: (size: ModalShellSizePreset | ModalShellSize) => void;
  /** Called by `close`, not by a swipe or the system's back. Returns the way to take it back. */
  onDismiss: (callback: () => void) => () => void;
  /** What Escape and a press beside the frame do in place of `close`, such as to ask about unsaved changes first. */
  setOutsideClose: (step: (() => void) | null) => void;
  state: ModalShellState;
}

/** What the frame of a desktop page needs beyond the handle of the screens. */
export interface FramedModalShell extends ModalShell {
  closeFromOutside: () => void;
  isContentTransparent: boolean;
  setContentTransparent: (transparent: boolean) => void;
}
