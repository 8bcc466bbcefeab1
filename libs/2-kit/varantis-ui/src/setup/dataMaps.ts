import { teamDataChanged } from './teamData';

let stored: unknown;

export const hasTeamsMap = (): boolean => stored !== undefined && stored !== null;

/** The very object that was stored: whoever reads and fills it knows its shape. */
export const getTeamsMap = <T = unknown>(): T | undefined => (stored ?? undefined) as T | undefined;

export function setTeamsMap(value: unknown): void {
  stored = value;
  teamDataChanged();
}
