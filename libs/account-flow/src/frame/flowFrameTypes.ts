import type { ReactNode } from 'react';

export interface FlowFrameProps {
  /** The flow's name for a screen reader. */
  label: string;
  children?: ReactNode;
}
