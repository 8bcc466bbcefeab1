import type { ViewCompetition } from '@varantis/sportsbook-shared/markets';
import type { PageTrackingDetails } from '@varantis/sportsbook-shared/tracking';
import { createContext, useContext, useMemo, useState } from 'react';

/** What the player chose for single market groups, by `getGroupKey`. Replaced as a whole, never changed. */
export interface FlattenState {
  expandedGroups: ReadonlySet<string>;
  activeFilters: ReadonlyMap<string, string>;
  /** Groups that could be a grid but were switched to rows. */
  listModeGroups: ReadonlySet<string>;
  /** Groups that were opened or closed, whichever they did not start as. */
  toggledGroups: ReadonlySet<string>;
}

export const EMPTY_FLATTEN_STATE: FlattenState = {
  expandedGroups: new Set(),
  activeFilters: new Map(),
  listModeGroups: new Set(),
  toggledGroups: new Set(),
};

interface ListActions {
  toggleCompetition(cardId: string): void;
  expandGroup(groupKey: string): void;
  collapseGroup(groupKey: string): void;
  toggleGroupOpen(groupKey: string): void;
  toggleGridMode(groupKey: string): void;
  setFilter(groupKey: string, value: string): void;
}

interface ListContextValue extends ListActions {
  pageTrackingDetails: PageTrackingDetails;
  /** The page already shows everything of its event, so nothing leads on to it. */
  isTournament: boolean;
}

const ListContext = createContext<ListContextValue | null>(null);

export const FlashCompetitionListProvider = ListContext.Provider;

export function useFlashCompetitionListContext(): ListContextValue {
  const value = useContext(ListContext);
  if (!value) throw new Error('useFlashCompetitionListContext must be used within FlashCompetitionListProvider');
  return value;
}

interface State {
  tabKey: string;
  /** Every competition that the tab has listed, and whether it is open. */
  competitions: ReadonlyMap<string, boolean>;
  groups: FlattenState;
}

const initialState = (tabKey: string): State => ({ tabKey, competitions: new Map(), groups: EMPTY_FLATTEN_STATE });

function withKey(keys: ReadonlySet<string>, key: string, isIn = !keys.has(key)): ReadonlySet<string> {
  const next = new Set(keys);
  if (isIn) next.add(key);
  else next.delete(key);
  return next;
}

function createActions(setState: (change: (state: State) => State) => void): ListActions {
  const change = (edit: (groups: FlattenState) => Partial<FlattenState>) =>
    setState((state) => ({ ...state, groups: { ...state.groups, ...edit(state.groups) } }));
  return {
    toggleCompetition: (id) =>
      setState((state) => ({
        ...state,
        competitions: new Map(state.competitions).set(id, !state.competitions.get(id)),
      })),
    expandGroup: (key) => change((groups) => ({ expandedGroups: withKey(groups.expandedGroups, key, true) })),
    collapseGroup: (key) => change((groups) => ({ expandedGroups: withKey(groups.expandedGroups, key, false) })),
    toggleGroupOpen: (key) => change((groups) => ({ toggledGroups: withKey(groups.toggledGroups, key) })),
    toggleGridMode: (key) => change((groups) => ({ listModeGroups: withKey(groups.listModeGroups, key) })),
    setFilter: (key, value) => change((groups) => ({ activeFilters: new Map(groups.activeFilters).set(key, value) })),
  };
}

/**
 * The player's choices in one tab of a list. They outlive refetches: whether a competition starts open is
 * decided once, by its place when it first appears, so a new order closes nothing.
 */
export function useListState(competitions: readonly ViewCompetition[], tabKey: string, initiallyOpenCount: number) {
  const [stored, setState] = useState(() => initialState(tabKey));
  let state = stored.tabKey === tabKey ? stored : initialState(tabKey);
  const known = state.competitions;
  if (competitions.some(({ id }) => !known.has(id))) {
    const defaults = competitions.map(({ id }, index) => [id, index < initiallyOpenCount] as const);
    state = { ...state, competitions: new Map([...defaults, ...known]) };
  }
  if (state !== stored) setState(state);

  const [actions] = useState(() => createActions(setState));
  const openIds = useOpenIds(state.competitions);
  return { openIds, groups: state.groups, actions };
}

const useOpenIds = (competitions: State['competitions']): ReadonlySet<string> =>
  useMemo(() => new Set([...competitions].flatMap(([id, isOpen]) => (isOpen ? [id] : []))), [competitions]);
