import { createEventContext, DOMAIN, monitoring } from '@varantis/core-monitoring';

export interface StartupModule {
  name: string;
  start: () => void | Promise<unknown>;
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
      const started = start();
      if (started instanceof Promise) started.catch((error: unknown) => report(name, error));
    } catch (error) {
      report(name, error);
    }
  }
}

/**
 * The same for modules whose code has to be fetched first: each is awaited, since the smallest file
 * would otherwise start first. A module therefore resolves once it has started, not once it is done.
 */
export async function runModulesInTurn(modules: readonly StartupModule[]): Promise<void> {
  for (const { name, start } of modules) {
    try {
      await start();
    } catch (error) {
      report(name, error);
    }
  }
}
