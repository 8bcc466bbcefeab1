/** A lower number is an earlier turn. */
export const StartupNavPriority = { JURISDICTION: 10, DEEPLINK: 20 } as const;

const gates = new Map<number, Promise<void>>();

/** Navigation of a later turn waits for this promise. One that fails counts as passed. */
export function registerStartupNavGate(priority: number, promise: Promise<unknown>): void {
  const passed = () => {};
  gates.set(priority, promise.then(passed, passed));
}

/** Fulfils once every gate of an earlier turn that is known by now has settled. */
export async function waitForStartupNavTurn(priority: number): Promise<void> {
  const earlier = [...gates].filter(([turn]) => turn < priority).map(([, gate]) => gate);
  await Promise.all(earlier);
}

export function __resetStartupNavCoordinator(): void {
  gates.clear();
}
