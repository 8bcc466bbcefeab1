/*
 * Lets the shown amounts climb towards their targets in small steps at irregular moments. The
 * poller writes the targets to the store before it sends its message, so the message only tells
 * which jackpots to look at, and the amounts are read from and written to the store. The machine's
 * own context holds nothing but times. It idles without a timer until the first targets come, and
 * ticks from then on.
 */
import { listen } from '@varantis/casino-bridge/runner';
import { messageBus, type TopicPayload } from '@varantis/core-data-stream';
import { platformNow } from '@varantis/platform';
import { assign, setup } from 'xstate';

import {
  calculateIncrementAmount,
  calculateInitialDisplayValue,
  DEFAULT_TICKER_INTERVAL_MS,
  generateNextTickAt,
  MIN_INCREMENT_AMOUNT,
} from './climb';
import type { JackpotStore } from './jackpotStore';
import { targetsUpdatedTopic } from './topics';

interface Ticker {
  /**
   * Due 2 to 7 seconds after the last step, but looked at only on a tick: with ticks of one
   * second, a step due at 4.5 seconds comes at 5.
   */
  nextTickAt: number;
  lastTickAt: number;
}

type Targets = TopicPayload<typeof targetsUpdatedTopic>['targets'];
type TickerEvent = { type: 'TARGETS_RECEIVED'; targets: Targets };

interface TickerOptions {
  store: JackpotStore;
  tickIntervalMs?: number;
  minIncrementAmount?: number;
  getNow?: () => number;
  random?: () => number;
}

/** Moves all amounts by one timer, yet each at moments of its own. */
export function createTickerMachine(options: TickerOptions) {
  const { store, getNow = platformNow, random = Math.random } = options;
  const { tickIntervalMs = DEFAULT_TICKER_INTERVAL_MS, minIncrementAmount = MIN_INCREMENT_AMOUNT } = options;
  const next = (now: number): Ticker => ({ nextTickAt: generateNextTickAt(now, random), lastTickAt: now });

  // Runs for each answer, not just the first. A jackpot that is already climbing keeps its times,
  // so a repeated target does not put off its next step.
  function initializeNewTargets(tickers: Record<string, Ticker>, targets: Targets): Record<string, Ticker> {
    const now = getNow();
    const jackpots = store.jackpots$.peek();
    const started = { ...tickers };
    for (const jackpotId of Object.keys(targets)) {
      const values = jackpots[jackpotId]?.values;
      if (!values) continue;
      // Somebody has won it: the lower amount shows at once.
      const isFresh = values.displayValue === 0 || values.displayValue > values.targetValue;
      // With 999,990 shown, a new target of 250,000 starts again just below 250,000, while one of
      // 1,000,500 is climbed to from 999,990.
      if (isFresh) {
        store.setInitialDisplayValue(jackpotId, calculateInitialDisplayValue(values.targetValue, random));
      }
      if (isFresh || !started[jackpotId]) started[jackpotId] = next(now);
    }
    return started;
  }

  function advanceDisplayValues(tickers: Record<string, Ticker>): Record<string, Ticker> {
    const now = getNow();
    const jackpots = store.jackpots$.peek();
    const moved = { ...tickers };
    for (const [jackpotId, { nextTickAt, lastTickAt }] of Object.entries(tickers)) {
      const values = jackpots[jackpotId]?.values;
      if (now < nextTickAt || !values) continue;
      const { displayValue, targetValue } = values;
      // The times stay as they are while an amount waits at its target, so the first step after a
      // new target counts the whole wait; calculateIncrementAmount cuts that to 10 seconds.
      if (displayValue >= targetValue) continue;
      const elapsedSeconds = Math.max((now - lastTickAt) / 1000, 1);
      // With 999,400 shown of 1,000,000 and 5 seconds gone, the step is 600 × 5 / 600 = 5 dollars.
      // Near the target the share falls below the least increment, which then takes over; the
      // minimum below keeps that last step from passing the target.
      const increment = calculateIncrementAmount(displayValue, targetValue, elapsedSeconds, minIncrementAmount);
      store.incrementDisplayValue(jackpotId, Math.min(displayValue + increment, targetValue));
      moved[jackpotId] = next(now);
    }
    return moved;
  }

  // Entering the ticking state anew is what starts its delay again; without reenter there would be
  // one tick and no more. New targets do not reenter it, so they leave the running delay alone.
  return setup({
    types: {} as { context: { tickers: Record<string, Ticker> }; events: TickerEvent },
    actors: {
      targetsListener: listen<TickerEvent>((send) => [
        messageBus.on(targetsUpdatedTopic, ({ targets }) => send({ type: 'TARGETS_RECEIVED', targets })),
      ]),
    },
    actions: {
      initialize: assign(({ context, event }) => ({ tickers: initializeNewTargets(context.tickers, event.targets) })),
      advance: assign(({ context }) => ({ tickers: advanceDisplayValues(context.tickers) })),
    },
    delays: { tick: tickIntervalMs },
  }).createMachine({
    id: 'jackpotTicker',
    context: { tickers: {} },
    invoke: { src: 'targetsListener' },
    initial: 'idle',
    states: {
      idle: { on: { TARGETS_RECEIVED: { target: 'ticking', actions: 'initialize' } } },
      ticking: {
        on: { TARGETS_RECEIVED: { actions: 'initialize' } },
        after: { tick: { target: 'ticking', reenter: true, actions: 'advance' } },
      },
    },
  });
}
