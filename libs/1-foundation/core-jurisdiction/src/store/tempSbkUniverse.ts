let read: () => string | null = () => null;

/** The developer tool for temporary back-ends tells what it has switched on. Released apps lack the tool. */
export function registerTempSbkUniverse(universe: () => string | null): void {
  read = universe;
}

/** Takes the place of the jurisdiction code in the location segment of sportsbook paths; usually null. */
export const getActiveTempSbkUniverse = (): string | null => read();
