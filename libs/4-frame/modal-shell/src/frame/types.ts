import type { ReactNode } from 'react';
import type { ModalShellSize, ModalShellSizePreset } from '../size/modalShellSizes';

export interface ModalFrameProps {
  size: ModalShellSizePreset | ModalShellSize;
  /** Names the dialog for screen readers. */
  label?: string;
  /** Without it the frame can't be closed from outside its content. */
  onClose?: () => void;
  /** The content paints its own background. */
  transparent?: boolean;
  /** The content is mounted, and nothing of it or of the frame shows. */
  hidden?: boolean;
  children?: ReactNode;
}
