/*
 * Keeps the store of games with free spins in step with the logged-in player. Session messages
 * move a small machine between idle and active; logging in fetches the list, and a closed game or
 * an invalidated bonus balance fetches it again. Messages of that second kind do nothing while
 * idle, because there is no account to ask for. The service returns failures as values, and a
 * counter shared by all requests of one machine decides which answer may still reach the store.
 */
import { casinoLobbyBrandConfig, type CasinoPlace, casinoServiceUrl } from '@varantis/core-buildtime-config';
import { gameClosedTopic, messageBus } from '@varantis/core-data-stream';
import { getCountry } from '@varantis/core-jurisdiction';
import { ApiGatewayClient, fetchChecked, pathSegment } from '@varantis/core-networking';
import { playerScope } from '@varantis/platform';
import { assign, setup } from 'xstate';
import { IdSchema, listOf } from '@varantis/core-networking/answers';
import { z } from 'zod';

import { freespinGamesStore } from '../freespins/freespins';
import { listen } from '../runner/listen';
import type { ModuleFactory } from '../runner/startRun';
import { reportError } from '../runner/failures';
import { bonusBalanceInvalidatedTopic } from '../topics/money';
import { sessionStateTopic } from '../topics/session';
import { type BridgeConfig, CasinoBridgeError } from './config';

/**
 * Reduces the answer to the game ids, in the order received. A missing "rewards" reads as an empty
 * list, and two rewards for one game give its id twice.
 */
const FreespinsResponseSchema = z
  .object({
    rewards: listOf(z.object({ game: z.object({ id: IdSchema }) })).default([]),
  })
  .transform(({ rewards }) => rewards.map(({ game }) => game.id));

export type FreespinsAnswer = { status: 'ok'; gameIds: string[] } | { status: 'error'; error: Error };

interface FreespinsService {
  getFreespins: (accountId: string) => Promise<FreespinsAnswer>;
}

class HttpFreespinsService implements FreespinsService {
  private readonly base: string;
  private readonly headers = { 'X-AppBranding': casinoLobbyBrandConfig.brandHeader };

  constructor({ region }: { region: CasinoPlace }) {
    this.base = casinoServiceUrl(region, 'bonus-engine/api/v4/rewards');
  }

  /**
   * Asks for one account's free spins and turns a failed answer into an error value, so the caller
   * tests the status. The error is returned even when it is not reported.
   */
  async getFreespins(accountId: string): Promise<FreespinsAnswer> {
    // Taken before the request starts: a mark taken after the wait would belong to whoever is
    // logged in by then, and the check below would prove nothing.
    const player = playerScope.mark();
    const url = `${this.base}/account/${pathSegment(accountId)}/freespins`;
    const answer = await fetchChecked(() => ApiGatewayClient.get(url, this.headers), FreespinsResponseSchema);
    if (answer.kind === 'ok') return { status: 'ok', gameIds: answer.data };
    // An answer of the wrong shape gets an error of the bridge's own that carries the schema's
    // message; other failures pass through as they came.
    const error =
      answer.kind === 'wrongFields'
        ? new CasinoBridgeError(`FreespinsService: schema validation failed: ${answer.error.message}`)
        : answer.error;
    // A timeout may end after the logout: it would be reported as the next player's.
    if (playerScope.isCurrent(player)) reportError(error, 'freespins.fetch_error', { accountId });
    return { status: 'error', error };
  }
}

type MockScenario = 'success' | 'success-empty' | 'error';

/** Free spins without a casino behind them. */
export class MockFreespinsService implements FreespinsService {
  constructor(
    private readonly scenario: MockScenario = 'success',
    private readonly gameIds = ['game-123', 'game-456'],
  ) {}

  async getFreespins(): Promise<FreespinsAnswer> {
    // The three scenarios give an error, the given ids, or, for "success-empty", a successful
    // answer with no games.
    if (this.scenario === 'error')
      return { status: 'error', error: new CasinoBridgeError('Mock freespins fetch error') };
    return { status: 'ok', gameIds: this.scenario === 'success' ? this.gameIds : [] };
  }
}

type Event = { type: 'LOGGED_IN'; accountId?: string } | { type: 'LOGGED_OUT' } | { type: 'FREESPINS_INVALIDATED' };

export function createFreespinsMachine(service: FreespinsService) {
  /** An answer for a player who has left, or that a newer one has overtaken, is dropped. */
  let latest = 0;
  // Suppose the login asks as number 1 and a closed game asks as number 2 before the first answer
  // is in. Then "latest" is 2, and answer 1 is dropped whether it arrives before or after answer
  // 2. A failed answer leaves the store as it was, so the player keeps the last known list.
  const fetchFor = (accountId: string | undefined) => {
    if (!accountId) return;
    const asked = (latest += 1);
    void service.getFreespins(accountId).then((answer) => {
      if (asked === latest && answer.status === 'ok') freespinGamesStore.set(answer.gameIds);
    });
  };

  return setup({
    types: { context: {} as { accountId?: string }, events: {} as Event },
    actors: {
      listeners: listen<Event>((send) => [
        messageBus.on(sessionStateTopic, (session) => {
          // Other statuses send nothing, so the machine stays where it is until the session is
          // settled.
          if (session.status === 'loggedIn') send({ type: 'LOGGED_IN', accountId: session.accountId });
          else if (session.status === 'loggedOut') send({ type: 'LOGGED_OUT' });
        }),
        messageBus.on(bonusBalanceInvalidatedTopic, () => send({ type: 'FREESPINS_INVALIDATED' })),
        // They may have been played there.
        messageBus.on(gameClosedTopic, () => send({ type: 'FREESPINS_INVALIDATED' })),
        // A stopped bridge may still have a request under way, for the region that was left.
        () => void (latest += 1),
      ]),
    },
    actions: {
      remember: assign(({ event }) => ({ accountId: event.type === 'LOGGED_IN' ? event.accountId : undefined })),
      // Reads the account from the context, since an invalidation carries none. On a login
      // "remember" must therefore stand before "fetch" in the list of actions, or the former
      // account would be asked for.
      fetch: ({ context }) => fetchFor(context.accountId),
      // Clearing the store is not enough: a request still under way would fill it again with the
      // former player's games, so its number is made stale too.
      forget: () => {
        latest += 1;
        freespinGamesStore.clear();
      },
    },
  }).createMachine({
    id: 'casino-bridge-freespins',
    context: {},
    invoke: { src: 'listeners' },
    initial: 'idle',
    states: {
      idle: { on: { LOGGED_IN: { target: 'active', actions: ['remember', 'fetch'] } } },
      active: {
        on: {
          LOGGED_IN: { actions: ['remember', 'fetch'] },
          FREESPINS_INVALIDATED: { actions: 'fetch' },
          LOGGED_OUT: { target: 'idle', actions: ['remember', 'forget'] },
        },
      },
    },
  });
}

export const FreespinsModuleFactory: ModuleFactory<BridgeConfig> = async ({
  featureConfiguration: { jurisdictionCode },
  addStateMachine,
}) => {
  // The casino's service address depends on the region, so a bridge started for another state
  // needs a new service and a new machine.
  const region = { countryCode: getCountry(jurisdictionCode), stateCode: jurisdictionCode };
  addStateMachine(createFreespinsMachine(new HttpFreespinsService({ region })));
};
