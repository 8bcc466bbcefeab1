import { createContext, type ReactNode } from 'react';

export interface PortalOperations {
  mount: (key: string, content: ReactNode) => void;
  unmount: (key: string) => void;
}

export const PortalContext = createContext<PortalOperations | null>(null);
