/*
 * Passes a jackpot's switch and design id down the tree through a React context.
 */
import { createContext, type ReactNode, useContext, useMemo } from 'react';

interface LinkedProgressive {
  enabled: boolean;
  designId?: string;
}

/**
 * What a reader gets outside a provider.
 */
const Context = createContext<LinkedProgressive>({ enabled: false });

interface ProviderProps {
  linkedProgressiveEntry?: { enabled?: boolean; design_id?: string } | null;
  children: ReactNode;
}

/** Under one jackpot for all games, the single games' badges say nothing more. */
export function LinkedProgressiveProvider({ linkedProgressiveEntry, children }: ProviderProps) {
  // A missing or null entry counts as off.
  const enabled = linkedProgressiveEntry?.enabled === true;
  const designId = linkedProgressiveEntry?.design_id;
  // Built from the two plain values, so a new entry object with equal contents doesn't render the
  // readers again.
  const value = useMemo(() => ({ enabled, designId }), [enabled, designId]);
  return <Context.Provider value={value}>{children}</Context.Provider>;
}

export const useLinkedProgressiveContext = (): LinkedProgressive => useContext(Context);
