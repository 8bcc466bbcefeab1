import type { ReactNode } from 'react';

/** Around a flow's stack. A phone shows flows in full. */
export const FlowFrame = ({ children }: { children?: ReactNode }) => children;
