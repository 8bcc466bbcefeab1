/*
 * Returns its children untouched, with no frame around them.
 */
import type { ReactNode } from 'react';

export const WebModalShell = ({ children }: { children?: ReactNode }) => children;
