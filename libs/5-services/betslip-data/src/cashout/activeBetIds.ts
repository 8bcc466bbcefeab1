import { observable } from '@varantis/state';

/** The bets that the list of open ones shows now, for as long as its screen has the focus. */
const activeBetIds$ = observable<Record<string, true>>({});

export const setActiveBetIds = (betIds: Iterable<string>): void =>
  activeBetIds$.set(Object.fromEntries([...betIds].map((id) => [id, true as const])));
