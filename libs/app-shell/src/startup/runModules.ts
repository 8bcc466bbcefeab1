import { createEventContext, DOMAIN, monitoring } from '@varantis/core-monitoring';

export interface StartupModule {
  name: string;
  /** Absent while the feature behind it is still being built: the order is fixed all the same. */
  start?: () => void | Promise<unknown>;
}

function report(name: string, error: unknown): void {
  monitoring.captureError(error, {
    domain: DOMAIN.APP_PERFORMANCE,
    metric: 'startup.module_failed',
    context: createEventContext({ module: name }),
  });
}

/** Starts each module after the one before it. One that fails is reported and holds up nobody. */
export function runModules(modules: readonly StartupModule[]): void {
  for (const { name, start } of modules) {
    try {
      const started = start?.();
      if (started instanceof Promise) started.catch((error: unknown) => report(name, error));
    } catch (error) {
      report(name, error);
    }
  }
}
