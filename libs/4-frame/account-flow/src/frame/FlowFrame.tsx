import type { FlowFrameProps } from './flowFrameTypes';

/** Around a flow's stack. A phone shows flows in full. */
export const FlowFrame = ({ children }: FlowFrameProps) => children;
