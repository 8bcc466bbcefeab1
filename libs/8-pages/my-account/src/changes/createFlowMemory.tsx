import { createContext, use, useState, type ComponentType, type ReactNode } from 'react';

interface State<Value> {
  /** What the platform has accepted so far, and a code still has to confirm. Nothing after a reload. */
  value: Value | null;
  /** The challenge of the code that went out with it. */
  initialChallengeId: string | null;
  mfaVerified: boolean;
  /** When the first step showed, in milliseconds. */
  startedAt: number | null;
}

export interface FlowMemory<Value> extends State<Value> {
  setValue: (value: Value) => void;
  setInitialChallengeId: (id: string | null) => void;
  setMfaVerified: (verified: boolean) => void;
  setStartedAt: (time: number) => void;
}

const empty = { value: null, initialChallengeId: null, mfaVerified: false, startedAt: null };

/**
 * What the steps of one change hand on. It lives as long as the flow's layout, and in memory alone:
 * it may hold a password.
 */
export function createFlowMemory<Value>(
  flow: string,
): [Provider: ComponentType<{ children?: ReactNode }>, useMemory: () => FlowMemory<Value>] {
  const Context = createContext<FlowMemory<Value> | null>(null);

  function FlowMemoryProvider({ children }: { children?: ReactNode }) {
    const [state, setState] = useState<State<Value>>(empty);
    const set = (change: Partial<State<Value>>) => setState((held) => ({ ...held, ...change }));
    const memory: FlowMemory<Value> = {
      ...state,
      // A code counts for the value that it was sent for, and for no other.
      setValue: (value) => set({ value, mfaVerified: false }),
      setInitialChallengeId: (initialChallengeId) => set({ initialChallengeId }),
      setMfaVerified: (mfaVerified) => set({ mfaVerified }),
      setStartedAt: (startedAt) => setState((held) => ({ ...held, startedAt: held.startedAt ?? startedAt })),
    };
    return <Context value={memory}>{children}</Context>;
  }

  function useMemory(): FlowMemory<Value> {
    const memory = use(Context);
    if (!memory) throw new Error(`use${flow}Context must be used within ${flow}Provider`);
    return memory;
  }
  return [FlowMemoryProvider, useMemory];
}
