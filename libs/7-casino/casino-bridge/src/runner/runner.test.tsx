/*
 * Checks how a feature's runs start, replace one another and fail, and which of several machines
 * may act on a press. The test machines write to a shared log when they start and stop, so order
 * and absence can both be read from it. Starting is asynchronous, so the tests let pending
 * promises settle before they look.
 */
import { createMachine } from 'xstate';
import { z } from 'zod';

import { createHeadlessFeature, createStandaloneRun } from './features';
import { listen } from './listen';
import { createNewestOnly } from './newestOnly';
import type { ModuleFactory } from './startRun';

const schema = z.object({ route: z.string().default('/login') });
type Config = z.output<typeof schema>;

/**
 * Ten rounds of microtasks let the promise chain inside a start finish without any timers.
 */
const settle = async () => {
  for (let turn = 0; turn < 10; turn += 1) await Promise.resolve();
};
let log: string[];
beforeEach(() => (log = []));

const machineNamed = (name: string) =>
  createMachine({
    invoke: {
      src: listen(() => {
        log.push(`start ${name}`);
        return [() => log.push(`stop ${name}`)];
      }),
    },
  });
/**
 * The machine is handed over before the wait, so an overtaken start already holds machines that it
 * must not turn into actors.
 */
const moduleNamed =
  (name: string, wait?: Promise<void>): ModuleFactory<Config> =>
  async ({ featureConfiguration, addStateMachine }) => {
    addStateMachine(machineNamed(`${name} ${featureConfiguration.route}`));
    await wait;
  };

it('starts the machines in order with the defaults filled in, and a new run ends the old one', async () => {
  const run = createHeadlessFeature({ schema, name: 'Both', modules: [moduleNamed('a'), moduleNamed('b')] });
  const stopFirst = run({});
  await settle();
  expect(log).toEqual(['start a /login', 'start b /login']);
  const stopSecond = run({ route: '/x' });
  await settle();
  expect(log.slice(2)).toEqual(['stop a /login', 'stop b /login', 'start a /x', 'start b /x']);
  // The first run's own stop must not end the second.
  stopFirst();
  // The first run remembers start number 1 and the last is now 2, so its stop does nothing and the
  // log stays at six entries.
  expect(log).toHaveLength(6);
  stopSecond();
  expect(log.slice(6)).toEqual(['stop a /x', 'stop b /x']);
});

it('creates nothing for a start that was stopped or overtaken while its modules waited', async () => {
  let release = () => {};
  const wait = new Promise<void>((resolve) => (release = resolve));
  const run = createHeadlessFeature({ schema, name: 'Slow', modules: [moduleNamed('a', wait)] });
  // The first start is number 1 and its immediate stop makes the count 2; the next two starts are
  // 3 and 4. After the release only number 4 still matches the count, so only `/new` starts.
  run({ route: '/old' })();
  run({ route: '/older' });
  run({ route: '/new' });
  release();
  await settle();
  expect(log).toEqual(['start a /new']);
});

it('hands a bad configuration and a failing module to the caller, and runs nothing', async () => {
  const failing: ModuleFactory<Config> = async () => {
    throw new Error('no service');
  };
  const onError = jest.fn();
  const run = createHeadlessFeature({ schema, name: 'Broken', modules: [moduleNamed('a'), failing] });
  run({ route: 1 } as never, { onError });
  // No settling is needed: parsing fails synchronously, before any module is called.
  expect(onError).toHaveBeenLastCalledWith(
    expect.objectContaining({ name: 'FeatureConfigurationError', message: 'Invalid configuration for Broken' }),
  );
  run({}, { onError });
  await settle();
  expect(onError).toHaveBeenLastCalledWith(expect.objectContaining({ message: 'no service' }));
  // The first module did hand over its machine, but actors are created only after every module has
  // succeeded.
  expect(log).toEqual([]);
  const standalone = createStandaloneRun({ schema, name: 'Broken', modules: [failing] }, {});
  // A standalone run returns the promise of the start itself, so the failure reaches the host as a
  // rejection.
  await expect(standalone.start()).rejects.toThrow('no service');
  expect(standalone.isRunning()).toBe(false);
});

it('leaves a press to the machine that started last', () => {
  const newest = createNewestOnly();
  const list = newest.enter();
  const page = newest.enter();
  expect([list.isNewest(), page.isNewest()]).toEqual([false, true]);
  // Leaving takes the page's turn off the end, which makes the list the newest again.
  page.leave();
  expect(list.isNewest()).toBe(true);
});
