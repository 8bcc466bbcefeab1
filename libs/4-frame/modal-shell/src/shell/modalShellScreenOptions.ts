import type { ModalShellSize, ModalShellSizePreset } from '../size/modalShellSizes';

export interface ModalShellScreenOptions {
  size: ModalShellSizePreset | ModalShellSize;
  /** What a screen reader calls the dialog. */
  title?: string;
  /** The screen draws its own close control. */
  contentOwnsClose?: boolean;
  /** The screen paints its own background. */
  transparentContent?: boolean;
}
