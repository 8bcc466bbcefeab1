/** What a phone keeps from one run of the app to the next. */
export interface Device {
  /** The key-value stores, by their id. */
  stores: Map<string, Map<string, unknown>>;
  secureStore: Map<string, string>;
  permissions: Set<'location' | 'notifications' | 'bluetooth'>;
  /** As the app last set it: "light-content" is for a dark page. */
  statusBarStyle?: string;
}

export const screen = { width: 390, height: 844, scale: 2, fontScale: 1 };
export const safeArea = {
  insets: { top: 24, bottom: 48, left: 0, right: 0 },
  frame: { x: 0, y: 0, width: screen.width, height: screen.height },
};

/** Read by `await`, the module loader and JSON to find out what an object is. */
const PROBES = new Set(['then', '__esModule', 'toJSON']);

/** A native module with these members; every other method exists and does nothing. */
export function fakeModule<Members extends object>(members: Members): Members {
  return new Proxy(members, {
    get(target, key) {
      if (typeof key === 'string' && !(key in target) && !PROBES.has(key)) {
        Reflect.set(target, key, () => (key.endsWith('Async') ? Promise.resolve() : undefined));
      }
      return Reflect.get(target, key);
    },
  });
}

/** A registry of native modules, made on first use. `null` in the table marks one that the build does not have. */
export function moduleRegistry(table: Record<string, object | null>, create: (members?: object) => object): object {
  const made = new Map<string, object>();
  return new Proxy(table, {
    get(_, name) {
      if (typeof name !== 'string' || table[name] === null) return undefined;
      if (!made.has(name)) made.set(name, fakeModule(create(table[name])));
      return made.get(name);
    },
  });
}

/** Worklets copy only plain objects of their own realm, and pass on by reference what claims to have every key. */
export const hostObject = <Members extends object>(members: Members): Members =>
  new Proxy(members, { has: () => true });

type Listener = (...args: unknown[]) => void;

/** The base class of Expo's modules and shared objects. */
export class EventEmitter {
  private readonly listeners = new Map<string, Set<Listener>>();

  addListener(event: string, listener: Listener) {
    this.listeners.set(event, (this.listeners.get(event) ?? new Set()).add(listener));
    return { remove: () => this.removeListener(event, listener) };
  }

  removeListener(event: string, listener: Listener): void {
    this.listeners.get(event)?.delete(listener);
  }

  removeAllListeners(event: string): void {
    this.listeners.delete(event);
  }

  emit(event: string, ...args: unknown[]): void {
    this.listeners.get(event)?.forEach((listener) => listener(...args));
  }
}
