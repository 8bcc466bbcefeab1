import type { ComponentType } from 'react';
import { teamDataChanged } from './teamData';

export interface TeamRecord {
  name: string;
  league?: string;
}

type TeamLookup = (name: string) => TeamRecord | null | undefined;

// The kit draws pictures of teams and games without knowing them: the library that does hands
// these in at start-up.
let lookUpTeam: TeamLookup = () => undefined;
// A drawing takes the props of the icon it stands for, whatever these are.
// eslint-disable-next-line @typescript-eslint/no-explicit-any
const components = new Map<string, ComponentType<any>>();

export const registerTeamLookup = (lookup: TeamLookup): void => {
  lookUpTeam = lookup;
};

export const findTeam = (name: string): TeamRecord | undefined => lookUpTeam(name) ?? undefined;

/** Has a name drawn by a component of its own ("icon_ui_baseball_diamond"). */
// eslint-disable-next-line @typescript-eslint/no-explicit-any
export const registerCustomIcon = (name: string, component: ComponentType<any>): void => {
  components.set(name, component);
  teamDataChanged();
};

export const getRegisteredIcon = (name: string) => components.get(name);

/** Draws a team by its record; until one is registered a team shows as its letters. */
const TEAM = 'team';
export const registerTeamPicture = (component: ComponentType<{ team: TeamRecord; size: number }>): void => {
  components.set(TEAM, component);
  teamDataChanged();
};
export const getTeamPicture = () => components.get(TEAM);
