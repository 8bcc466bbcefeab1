import { useSyncExternalStore } from 'react';

let revision = 0;
const listeners = new Set<() => void>();

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

const getRevision = () => revision;

export const teamDataChanged = (): void => {
  revision++;
  for (const listener of listeners) listener();
};

/** Changes when team data arrives: a dependency for look-ups that cost too much to repeat with every render. */
export const useTeamsRevision = (): number => useSyncExternalStore(subscribe, getRevision, getRevision);

/**
 * Team data arrives after the first screen is drawn. A look-up made directly in a component is
 * memoised by its arguments and keeps its first answer: made in here, it is repeated.
 */
export function useWithTeams<T>(lookUp: () => T): T {
  'use no memo';
  useTeamsRevision();
  return lookUp();
}
