import { createContext, use } from 'react';
import type { FramedModalShell, ModalShell } from './types';

export const ModalShellContext = createContext<FramedModalShell | null>(null);

/** For screens that also run outside the group "(modal)": null there. */
export const useModalShellInternal = (): ModalShell | null => use(ModalShellContext);
