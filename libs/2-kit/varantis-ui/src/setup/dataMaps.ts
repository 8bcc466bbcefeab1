import { teamDataChanged } from './teamData';

/**
 * Downloaded tables of teams and sports. The kit only keeps them: who reads and fills them knows
 * their shapes. Plain slots, not observables, since readers rely on getting the very object that
 * was stored.
 */
const createSlot = () => {
  let stored: unknown;
  return {
    has: (): boolean => stored !== undefined && stored !== null,
    get: <T = unknown>(): T | undefined => (stored ?? undefined) as T | undefined,
    set: (value: unknown): void => {
      stored = value;
      teamDataChanged();
    },
  };
};

const teams = createSlot();
const sports = createSlot();
const competitions = createSlot();
const competitionTypes = createSlot();

export const { has: hasTeamsMap, get: getTeamsMap, set: setTeamsMap } = teams;
export const { has: hasSportsMap, get: getSportsMap, set: setSportsMap } = sports;
export const { has: hasCompetitionsMap, get: getCompetitionsMap, set: setCompetitionsMap } = competitions;
export const { has: hasCompetitionTypeMap, get: getCompetitionTypeMap, set: setCompetitionTypeMap } = competitionTypes;
