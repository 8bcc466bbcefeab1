import type { ModalShellSize, ModalShellSizePreset } from '../size/modalShellSizes';

export interface ModalShellScreenOptions {
  size: ModalShellSizePreset | ModalShellSize;
  /** The screen draws its own close control. */
  contentOwnsClose?: boolean;
  /** The screen paints its own background. */
  transparentContent?: boolean;
}
