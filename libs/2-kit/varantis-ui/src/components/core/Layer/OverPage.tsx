import type { ReactNode } from 'react';

/** On a phone each layer is a window of its own, with whatever has to lie above it. */
export const OverPage = ({ children }: { zIndex: number; children: ReactNode }) => children;
