import { createContext, type ReactNode, use } from 'react';

export interface PortalOperations {
  mount: (key: string, content: ReactNode) => void;
  unmount: (key: string) => void;
}

export const PortalContext = createContext<PortalOperations | null>(null);

/** Whether a host stands above the caller: without one a portal shows nothing. */
export function usePortalAvailable(): boolean {
  return use(PortalContext) !== null;
}
