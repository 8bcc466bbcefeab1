import { createErrorContext } from '@varantis/core-monitoring';
import { type ComponentType, useEffect, useLayoutEffect, useState } from 'react';
import type { z } from 'zod';

import { createRun, type FeatureDefinition, type ModuleFactory, parseConfiguration, type RunOptions } from './startRun';
import { reportError } from './failures';

/** Nobody catches anything around a run or a view, so a failure without `onError` is reported here. */
const reportTo = (name: string, { onError }: RunOptions) =>
  onError ??
  ((error: unknown) => reportError(error, 'feature.start_error', { feature: name, error: createErrorContext(error) }));

/**
 * A feature without a view. Calling it starts it and returns the way to stop it. Called again, it
 * stops the earlier run first.
 */
export function createHeadlessFeature<Schema extends z.ZodType>(definition: FeatureDefinition<Schema>) {
  const run = createRun(definition);
  return (configuration: z.input<Schema>, options: RunOptions = {}): (() => void) => {
    const report = reportTo(definition.name, options);
    try {
      const parsed = parseConfiguration(definition, configuration);
      run.start(parsed, options).catch(report);
    } catch (error) {
      // The earlier run had another configuration: it is not to go on under this one.
      run.stop();
      report(error);
    }
    const started = run.lastStart();
    return () => {
      if (run.lastStart() === started) run.stop();
    };
  };
}

interface ViewFeatureDefinition<Schema extends z.ZodType, Props extends object> extends FeatureDefinition<Schema> {
  /** Reads the feature's stores and publishes the player's presses; it never sees the machines. */
  Component: ComponentType<Props>;
  /** Holds the view back until the modules have been called: it reads stores that they create. */
  needsModules?: boolean;
}

/** A feature with a view, which runs exactly as long as the view is mounted. */
export function createViewFeature<Schema extends z.ZodType, Props extends object = object>(
  definition: ViewFeatureDefinition<Schema, Props>,
) {
  const { Component, name, needsModules = false } = definition;
  // Before the first frame, or the page would jump when the view follows.
  const useStart = needsModules ? useLayoutEffect : useEffect;
  const run = createHeadlessFeature(definition);
  return (configuration: z.input<Schema>, options?: RunOptions): ComponentType<Props> => {
    function FeatureView(props: Props) {
      const [isReady, setIsReady] = useState(!needsModules);
      useStart(() => {
        const stop = run(configuration, options);
        setIsReady(true);
        return stop;
      }, []);
      return isReady ? <Component {...props} /> : null;
    }
    FeatureView.displayName = name;
    return FeatureView;
  };
}

/** For a host that starts and stops the feature itself, and shows its view when it likes. */
export function createStandaloneRun<Schema extends z.ZodType>(
  definition: FeatureDefinition<Schema>,
  configuration: z.input<Schema>,
) {
  const parsed = parseConfiguration(definition, configuration);
  const run = createRun(definition);
  return { start: () => run.start(parsed), stop: run.stop, isRunning: run.isRunning };
}

export type { ModuleFactory };
