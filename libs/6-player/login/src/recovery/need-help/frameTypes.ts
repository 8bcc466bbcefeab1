/*
 * Props of a frame that wraps help content and can be closed.
 */
import type { ReactNode } from 'react';

export interface NeedHelpFrameProps {
  onClose: () => void;
  children: ReactNode;
}
