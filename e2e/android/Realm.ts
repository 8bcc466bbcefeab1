import { createContext, runInContext } from 'node:vm';

export type Callback = (...args: unknown[]) => unknown;

/** The globals that the fakes read back, once the bundle has defined them. */
type RealmGlobal = typeof globalThis &
  Record<string, unknown> & {
    __rctDeviceEventEmitter: { emit(event: string, payload?: unknown): void };
    RN$AppRegistry: { runApplication(name: string, parameters: object): void };
  };

const FRAME_MS = 16;
const LOG_LEVEL_ERROR = 3;

/** What V8 has and Hermes lacks. */
const REMOVE_MISSING_FEATURES = `
  delete globalThis.console;
  delete globalThis.WebAssembly;
  delete globalThis.FinalizationRegistry;
  delete Array.prototype.toSorted;
  for (const name of Object.getOwnPropertyNames(Intl)) {
    if (!['Collator', 'NumberFormat', 'DateTimeFormat', 'getCanonicalLocales'].includes(name)) delete Intl[name];
  }
  Intl.NumberFormat = new Proxy(Intl.NumberFormat, {
    construct(NumberFormat, [locales, options]) {
      if (options?.signDisplay === 'negative') throw new RangeError('Invalid value for signDisplay');
      return new NumberFormat(locales, options);
    },
  });`;

/** An empty JavaScript realm with the globals that Hermes and React Native's host provide. One run of the app. */
export class Realm {
  private readonly context = createContext({});
  readonly global: RealmGlobal = runInContext('globalThis', this.context);
  /** Exceptions, logged errors and misuse of the native side. Each fails the test. */
  readonly problems = new Set<string>();
  private readonly timers = new Map<number, NodeJS.Timeout>();
  private readonly modules: { exports: Record<string, unknown> }[] = [];
  private lastTimerId = 0;
  private isStopped = false;

  constructor() {
    runInContext(REMOVE_MISSING_FEATURES, this.context);
    const startedAt = performance.now();
    const now = () => performance.now() - startedAt;
    Object.assign(this.global, {
      global: this.global,
      RN$Bridgeless: true,
      RN$registerCallableModule: () => {},
      HermesInternal: {
        hasPromise: () => true,
        // Node reports the realm's unhandled rejections itself, which fails the test.
        enablePromiseRejectionTracker: () => {},
        getRuntimeProperties: () => ({}),
      },
      TextEncoder,
      atob,
      btoa,
      setTimeout: (callback: Callback, ms: number, ...args: unknown[]) => this.after(ms, () => callback(...args)),
      setInterval: (callback: Callback, ms: number, ...args: unknown[]) =>
        this.keep(setInterval(this.guard(callback), ms, ...args)),
      requestAnimationFrame: (callback: Callback) => this.after(FRAME_MS, () => callback(now())),
      clearTimeout: this.cancel,
      clearInterval: this.cancel,
      cancelAnimationFrame: this.cancel,
      nativePerformanceNow: now,
      nativeLoggingHook: (message: string, level: number) => {
        if (level >= LOG_LEVEL_ERROR) this.problems.add(`Logged error: ${message}`);
        if (process.env.VERBOSE) console.log(message);
      },
    });
    this.watchModules();
  }

  /** Wraps a call from the native side into the app: it is dropped after `stop`, and an exception is a problem. */
  guard =
    (callback: Callback) =>
    (...args: unknown[]): void => {
      if (this.isStopped) return;
      try {
        callback(...args);
      } catch (error) {
        this.problems.add(`Uncaught: ${(error as Error)?.stack ?? String(error)}`);
      }
    };

  after(ms: number, callback: Callback): number {
    return this.keep(setTimeout(this.guard(callback), ms));
  }

  cancel = (id: number): void => {
    clearTimeout(this.timers.get(id));
    this.timers.delete(id);
  };

  /** A device event, such as "url" or "hardwareBackPress". */
  emit(event: string, payload?: unknown): void {
    this.guard(() => this.global.__rctDeviceEventEmitter.emit(event, payload))();
  }

  /** The same data, made of the realm's own objects and arrays, as a native module would return it. */
  copy<Data>(data: Data): Data {
    return this.global.JSON.parse(JSON.stringify(data));
  }

  run(bundle: string, filename: string): void {
    runInContext(bundle, this.context, { filename });
    this.global.RN$AppRegistry.runApplication('main', { rootTag: 1, initialProps: {}, fabric: true });
  }

  /** An export of the loaded module that has all these names; module paths don't survive the export. */
  exportOf(name: string, ...beside: string[]): unknown {
    const found = this.modules.find(({ exports }) =>
      [name, ...beside].every((key) => Object.hasOwn(exports ?? {}, key)),
    );
    if (!found) throw new Error(`No loaded module exports "${name}"`);
    return found.exports[name];
  }

  stop(): void {
    this.isStopped = true;
    for (const id of this.timers.keys()) this.cancel(id);
  }

  private keep(timer: NodeJS.Timeout): number {
    this.lastTimerId += 1;
    this.timers.set(this.lastTimerId, timer);
    return this.lastTimerId;
  }

  /** Metro's runtime assigns `__d`, with which the bundle defines each module; a factory's fifth argument is it. */
  private watchModules(): void {
    let defineAndWatch: Callback | undefined;
    const watched =
      (factory: Callback) =>
      (...args: unknown[]) => {
        this.modules.push(args[4] as Realm['modules'][number]);
        return factory(...args);
      };
    Object.defineProperty(this.global, '__d', {
      get: () => defineAndWatch,
      set(define: Callback) {
        defineAndWatch = (factory, ...rest) => define(watched(factory as Callback), ...rest);
      },
    });
  }
}
