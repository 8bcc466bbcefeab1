import { observable } from '@varantis/state';
import type { ActiveBonus, GameLeaderboard } from './services';

/** What the menu over a running game shows. */
export const createIGEStore = () =>
  observable({
    menuOpen: false,
    bonuses: [] as ActiveBonus[],
    leaderboards: [] as GameLeaderboard[],
    bonusesLoading: false,
    bonusesError: null as Error | null,
    /** In dollars, as the casino tells them. */
    realBalance: null as number | null,
    bonusBalance: null as number | null,
  });

export type IGEStore = ReturnType<typeof createIGEStore>;
