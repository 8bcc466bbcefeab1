/**
 * What areas and the world tell each other, by name and payload. There is no list here: each event
 * is declared in the file that owns it.
 *
 *     declare module '../../world/bus' {
 *       interface SandboxEvents {
 *         'bet.settled': Bet;
 *       }
 *     }
 */
export interface SandboxEvents {
  /** The world is at its start again: an area forgets what it kept and schedules its tasks anew. */
  'world.reset': undefined;
}

export interface Bus {
  /** Listeners have run when it returns. */
  emit: <Name extends keyof SandboxEvents>(name: Name, payload: SandboxEvents[Name]) => void;
  on: <Name extends keyof SandboxEvents>(name: Name, listener: (payload: SandboxEvents[Name]) => void) => void;
}

export function createBus(): Bus {
  const listeners = new Map<string, ((payload: never) => void)[]>();
  return {
    emit: (name, payload) => listeners.get(name)?.forEach((listener) => listener(payload as never)),
    on: (name, listener) => void listeners.set(name, [...(listeners.get(name) ?? []), listener]),
  };
}
