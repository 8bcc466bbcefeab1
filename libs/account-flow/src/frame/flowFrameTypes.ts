import type { ReactNode } from 'react';

export interface FlowFrameProps {
  /** The flow's name for a screen reader. */
  label: string;
  /** In place of going back to the page below, for a flow that asks first. */
  onClose?: () => void;
  children?: ReactNode;
}
