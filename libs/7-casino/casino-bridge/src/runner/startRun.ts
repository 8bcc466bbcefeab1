import { type Actor, type AnyStateMachine, createActor, type InspectionEvent } from 'xstate';
import type { z } from 'zod';

interface ModuleContext<Config> {
  /** With every default filled in. */
  featureConfiguration: Config;
  addStateMachine: (machine: AnyStateMachine) => void;
}

/** Builds what one module of a feature needs, and hands over its machines before its first wait. */
export type ModuleFactory<Config> = (context: ModuleContext<Config>) => Promise<void>;

export interface FeatureDefinition<Schema extends z.ZodType> {
  schema: Schema;
  name: string;
  modules: readonly ModuleFactory<z.output<Schema>>[];
}

export interface RunOptions {
  onError?: (error: unknown) => void;
  /** Writes each state that the feature's machines enter to the console. */
  enableStateMachineDebugger?: boolean;
}

export class FeatureConfigurationError extends Error {
  override name = 'FeatureConfigurationError';

  constructor(feature: string, cause: unknown) {
    super(`Invalid configuration for ${feature}`, { cause });
  }
}

export function parseConfiguration<Schema extends z.ZodType>(
  { schema, name }: FeatureDefinition<Schema>,
  configuration: z.input<Schema>,
): z.output<Schema> {
  const result = schema.safeParse(configuration);
  if (!result.success) throw new FeatureConfigurationError(name, result.error);
  return result.data;
}

const logStates =
  (feature: string) =>
  (event: InspectionEvent): void => {
    if (event.type === '@xstate.snapshot' && 'value' in event.snapshot) {
      console.debug(`[${feature}]`, event.snapshot.value);
    }
  };

/**
 * The run of one feature: at most one at a time, and the newest start wins. Factories are
 * asynchronous, so a stop or a second start may arrive while one is still waiting: each start has a
 * number, and a start that is no longer the last one creates nothing.
 */
export function createRun<Schema extends z.ZodType>(definition: FeatureDefinition<Schema>) {
  let actors: Actor<AnyStateMachine>[] = [];
  let isRunning = false;
  let lastStart = 0;

  function stop(): void {
    lastStart += 1;
    const running = actors;
    actors = [];
    isRunning = false;
    for (const actor of running) actor.stop();
  }

  async function start(featureConfiguration: z.output<Schema>, options: RunOptions = {}): Promise<void> {
    stop();
    const thisStart = lastStart;
    const machines: AnyStateMachine[] = [];
    const addStateMachine = (machine: AnyStateMachine) => void machines.push(machine);
    const results = definition.modules.map((build) => build({ featureConfiguration, addStateMachine }));
    await Promise.all(results);
    if (thisStart !== lastStart) return;

    const inspect = options.enableStateMachineDebugger ? logStates(definition.name) : undefined;
    try {
      for (const machine of machines) {
        const actor = createActor(machine, { inspect });
        actors.push(actor);
        actor.start();
        // A machine may stop its own feature as it starts.
        if (thisStart !== lastStart) return;
      }
    } catch (error) {
      stop();
      throw error;
    }
    isRunning = true;
  }

  return { start, stop, isRunning: () => isRunning, lastStart: () => lastStart };
}
