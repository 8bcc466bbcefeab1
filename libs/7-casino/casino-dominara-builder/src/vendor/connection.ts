import { createHeadlessFeature, listen } from '@varantis/casino-bridge/runner';
import { sessionStateTopic } from '@varantis/casino-bridge/topics';
import { messageBus, onChanceToReconnect } from '@varantis/core-data-stream';
import { observable, observe } from '@varantis/state';
import { createMachine } from 'xstate';
import { z } from 'zod';

import { applyBroadcastSubscription, type BroadcastRequest, toZiqniRealm } from './broadcasts';
import { type VendorSettings, requestMemberToken } from './memberToken';
import type { Line, LineHandlers } from './stompLine';
import {
  ziqniBroadcastSubscribeTopic,
  ziqniConnectionChangedTopic,
  ziqniPushReceivedTopic,
  ziqniRpcRequestTopic,
  ziqniRpcResponseTopic,
} from './topics';

/** How often a screen of the game was opened. Until the first time nobody needs the vendor. */
const openings$ = observable(0);

/** Opens the line to the vendor, and tries again where it had given up. */
export const wantVendor = (): void => openings$.set((count) => count + 1);

const RETRY_DELAYS_MS = [1000, 2000, 4000];

export const ZiqniConnectionConfigSchema = z.object({
  wsUrl: z.string().min(1),
  apiKey: z.string().min(1),
  memberTokenUrl: z.string().min(1),
  universe: z.string(),
  brand: z.string(),
  connectionTimeoutMs: z.int().min(1000).default(10_000),
});

type Config = z.output<typeof ZiqniConnectionConfigSchema>;

const Answer = z.object({
  correlationId: z.string(),
  result: z.unknown().optional(),
  error: z
    .string()
    .nullish()
    .transform((error) => error ?? undefined),
});

/** The vendor names the thing that changed; the rest is left to whoever knows it. */
function parseZiqniPushEnvelope(message: unknown) {
  if (typeof message !== 'object' || message === null) return null;
  const { objectType, objectId } = message as { objectType?: unknown; objectId?: unknown };
  return {
    entityType: typeof objectType === 'string' ? objectType : 'unknown',
    entityId: typeof objectId === 'string' ? objectId : '',
    data: message,
  };
}

interface Ways {
  open: (url: string, token: string, timeoutMs: number, handlers: LineHandlers) => Promise<Line>;
  token: (member: string, settings: VendorSettings) => Promise<string>;
}

const byStomp: Ways = {
  open: async (...line) => (await import('./stompLine')).openLine(...line),
  token: requestMemberToken,
};

/** Keeps one socket open for the player who is logged in and plays, and none for anybody else. */
export function createZiqniMachine(config: Config, ways: Ways = byStomp) {
  let loggedIn: string | undefined;
  let player: string | undefined;
  let line: Line | undefined;
  /** Each attempt has a number, and only the newest one may end in an open line. */
  let attempt = 0;
  let failures = 0;
  /** From the first attempt until the line is open or given up. */
  let isTrying = false;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const tell = (state: z.input<typeof ziqniConnectionChangedTopic.schema>['state'], error?: string) =>
    messageBus.emit(ziqniConnectionChangedTopic, { state, error });

  function hangUp(): void {
    attempt += 1;
    clearTimeout(timer);
    line?.close();
    line = undefined;
  }

  function retry(reason: string): void {
    line = undefined;
    const delay = RETRY_DELAYS_MS[failures];
    failures += 1;
    if (delay === undefined) {
      isTrying = false;
      tell('error', reason);
      return;
    }
    tell('retrying', reason);
    timer = setTimeout(() => void connect(), delay);
  }

  async function connect(): Promise<void> {
    hangUp();
    const member = player;
    if (!member) return;
    const own = attempt;
    isTrying = true;
    tell('connecting');
    try {
      const token = await ways.token(member, config);
      if (own !== attempt) return;
      const opened = await ways.open(config.wsUrl, token, config.connectionTimeoutMs, {
        onAnswer: (message) => {
          const answer = Answer.safeParse(message);
          if (own === attempt && answer.success) messageBus.emit(ziqniRpcResponseTopic, answer.data);
        },
        onPush: (message) => {
          const push = parseZiqniPushEnvelope(message);
          if (own === attempt && push) messageBus.emit(ziqniPushReceivedTopic, push);
        },
        onLost: () => {
          if (own === attempt) retry('Ziqni connection lost');
        },
      });
      if (own !== attempt) {
        opened.close();
        return;
      }
      line = opened;
      isTrying = false;
      failures = 0;
      tell('connected');
      listenToBroadcasts(messageBus.last(ziqniBroadcastSubscribeTopic));
    } catch (error) {
      if (own === attempt) retry(error instanceof Error ? error.message : String(error));
    }
  }

  function listenToBroadcasts(request: BroadcastRequest | undefined): void {
    if (line) applyBroadcastSubscription(line, request, toZiqniRealm(config.brand, config.universe));
  }

  function follow(): void {
    const next = openings$.peek() > 0 ? loggedIn : undefined;
    if (next === player) return;
    player = next;
    failures = 0;
    if (next) {
      void connect();
    } else {
      hangUp();
      isTrying = false;
      tell('idle');
    }
  }

  function tryAgain(): void {
    if (!player || line || isTrying) return;
    failures = 0;
    void connect();
  }

  return createMachine({
    id: 'ziqniConnection',
    invoke: {
      src: listen(() => [
        messageBus.on(sessionStateTopic, (session) => {
          loggedIn = session.status === 'loggedIn' ? session.playerId : undefined;
          follow();
        }),
        observe(openings$, () => {
          follow();
          tryAgain();
        }),
        messageBus.on(ziqniRpcRequestTopic, (request) => {
          // A call without a line would wait half a minute for nobody.
          if (line) line.call(request);
          else messageBus.emit(ziqniRpcResponseTopic, { correlationId: request.correlationId, error: 'Not connected' });
        }),
        messageBus.on(ziqniBroadcastSubscribeTopic, listenToBroadcasts),
        // Three attempts are used up in a short tunnel.
        onChanceToReconnect(() => {
          clearTimeout(timer);
          if (!line) isTrying = false;
          tryAgain();
        }),
        () => {
          loggedIn = undefined;
          follow();
        },
      ]),
    },
  });
}

/** Made once: a new run ends the last one, and with it its socket. */
export const createZiqniConnectionFeature = createHeadlessFeature({
  schema: ZiqniConnectionConfigSchema,
  name: 'Ziqni Connection',
  modules: [
    async ({ featureConfiguration, addStateMachine }) => addStateMachine(createZiqniMachine(featureConfiguration)),
  ],
});
