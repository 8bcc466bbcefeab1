import { observable } from '@varantis/state';

const missing$ = observable<string[]>([]);

/**
 * Whether every root component that protects the player (location, identity, cool-off, limit notices)
 * is mounted. Their code is fetched late, and a status that nobody has asked for would pass: no bet,
 * deposit or game starts while this is false. In a view: `useValue(areSafeguardsRunning)`.
 */
export const areSafeguardsRunning = (): boolean => missing$.get().length === 0;

/** For the root alone, which says `false` for each safeguard before the first render. */
export function setSafeguardRunning(name: string, isRunning: boolean): void {
  const others = missing$.peek().filter((each) => each !== name);
  missing$.set(isRunning ? others : [...others, name]);
}
