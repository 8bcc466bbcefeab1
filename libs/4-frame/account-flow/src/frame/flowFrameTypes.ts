import type { ModalFrameProps } from '@varantis/modal-shell';
import type { ReactNode } from 'react';

export interface FlowFrameProps {
  /** The flow's name for a screen reader. */
  label: string;
  /** On a desktop page, for a flow with taller steps than others. */
  size?: ModalFrameProps['size'];
  /** In place of going back to the page below, for a flow that asks first. */
  onClose?: () => void;
  children?: ReactNode;
}
