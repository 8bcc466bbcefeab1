import { createContext, use } from 'react';
import type { FramedModalShell, ModalShell } from './types';

export const ModalShellContext = createContext<FramedModalShell | null>(null);

export function useModalShell(): ModalShell {
  const shell = use(ModalShellContext);
  if (!shell) {
    throw new Error('useModalShell must be used within a ModalShellProvider (inside the (modal) route group).');
  }
  return shell;
}

/** For screens that also run outside the group "(modal)": null there. */
export const useModalShellInternal = (): ModalShell | null => use(ModalShellContext);
