import { mergeAccounts$, setMergeFlowOpen } from '@varantis/account-flow/merge';
import { useValue } from '@varantis/state';
import { createContext, use, useEffect, useMemo, useState, type ReactNode } from 'react';
import { deriveMergeFlow, type MergeFlow, type MergeOption } from './deriveMergeFlow';

export type MergeLeg = 'email' | 'phone';

interface MergeState {
  /** What is being confirmed now, and where its code went. */
  currentLeg: MergeLeg | null;
  selected: Partial<Record<MergeLeg, MergeOption>>;
  initialChallengeId: string | null;
  synced: Partial<Record<MergeLeg, boolean>>;
}

interface MergeContext extends MergeState {
  /** Nothing after a reload: then there is nothing to merge. */
  derived: MergeFlow | null;
  select: (leg: MergeLeg, option: MergeOption) => void;
  setInitialChallengeId: (id: string) => void;
  markLegSynced: (leg: MergeLeg) => void;
  /** From then on the merge can't be taken back, and leaving cancels nothing. */
  isMerging: boolean;
  setIsMerging: (merging: boolean) => void;
  /** Whether the player is being asked if they really want to give up the merge. */
  isLeaving: boolean;
  setIsLeaving: (leaving: boolean) => void;
}

const Context = createContext<MergeContext | null>(null);
const nothing: MergeState = { currentLeg: null, selected: {}, initialChallengeId: null, synced: {} };

export function MergeAccountsProvider({ children }: { children?: ReactNode }) {
  const match = useValue(() => mergeAccounts$.matchResponse.get());
  const derived = useMemo(() => (match ? deriveMergeFlow(match) : null), [match]);
  const [state, setState] = useState(nothing);
  const [isMerging, setIsMerging] = useState(false);
  const [isLeaving, setIsLeaving] = useState(false);
  useEffect(() => {
    setMergeFlowOpen(true);
    return () => setMergeFlowOpen(false);
  }, []);

  const value: MergeContext = {
    ...state,
    derived,
    isMerging,
    setIsMerging,
    isLeaving,
    setIsLeaving,
    select: (leg, option) =>
      setState((held) => ({ ...held, currentLeg: leg, selected: { ...held.selected, [leg]: option } })),
    setInitialChallengeId: (initialChallengeId) => setState((held) => ({ ...held, initialChallengeId })),
    markLegSynced: (leg) => setState((held) => ({ ...held, synced: { ...held.synced, [leg]: true } })),
  };
  return <Context value={value}>{children}</Context>;
}

export function useMergeAccountsContext(): MergeContext {
  const value = use(Context);
  if (!value) throw new Error('useMergeAccountsContext must be used within MergeAccountsProvider');
  return value;
}
