import { createContext, type ReactNode } from 'react';

/**
 * Given once, at the root: what has to stay in sight at a phone's lower edge, such as the session's clock. Every sheet
 * covers that edge, so it shows this at its own.
 */
export const SheetFoot = createContext<ReactNode>(null);
