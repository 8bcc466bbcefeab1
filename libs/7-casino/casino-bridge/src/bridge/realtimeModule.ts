/*
 * Receives the casino's push notices for the logged-in player and passes them on as topics. The
 * machine follows the session and holds at most one subscription, which it ends on logout, on a
 * change of player and when the bridge stops. Each subscription has its own adapter, checks
 * incoming values against a schema and hands valid ones to publish. Two kinds of retry keep it
 * going: one until the first connection stands, another for when the adapter later gives up.
 */
import { getSettings, toSocketUrl } from '@varantis/core-buildtime-config';
import { ConnectionState, messageBus } from '@varantis/core-data-stream';
import { DiffusionAdapter } from '@varantis/core-data-stream/diffusion';
import { getApiUniverse } from '@varantis/core-jurisdiction';
import { retryPause } from '@varantis/platform';
import { createMachine } from 'xstate';
import { withoutNulls } from '@varantis/core-networking/answers';
import { z } from 'zod';

import { listen } from '../runner/listen';
import type { ModuleFactory } from '../runner/startRun';
import {
  realtimeBonusTerminatedTopic,
  realtimeConnectionChangedTopic,
  realtimeTrackingCompletedTopic,
  realtimeW2gReceivedTopic,
} from '../topics/notices';
import { sessionStateTopic } from '../topics/session';
import type { BridgeConfig } from './config';

/**
 * withoutNulls runs first because an optional field accepts undefined but not null. A notice of
 * another type does not parse and is dropped by the subscriber.
 */
const CasinoNoticeSchema = z.preprocess(
  withoutNulls,
  z.discriminatedUnion('type', [
    z.object({ type: z.literal('w2g'), title: z.string(), message: z.string().optional() }),
    z.object({
      type: z.literal('tracking'),
      title: z.string(),
      message: z.string().optional(),
      bonusConfigurationId: z.string().optional(),
    }),
    z.object({ type: z.literal('terminated'), bonusInstanceId: z.number() }),
  ]),
);

export type CasinoNotice = z.infer<typeof CasinoNoticeSchema>;

type ConnectionStatus = 'connected' | 'disconnected' | 'reconnecting';

/**
 * An error is told as "disconnected", so listeners need no fourth status. States without an entry
 * are not told at all.
 */
const STATUSES: Partial<Record<ConnectionState, ConnectionStatus>> = {
  [ConnectionState.CONNECTED]: 'connected',
  [ConnectionState.RECONNECTING]: 'reconnecting',
  [ConnectionState.DISCONNECTED]: 'disconnected',
  [ConnectionState.ERROR]: 'disconnected',
};

/** Nothing for the states that come before a first connection. */
const mapConnectionState = (state: ConnectionState): ConnectionStatus | null => STATUSES[state] ?? null;

interface Handlers {
  onNotice: (notice: CasinoNotice) => void;
  onConnection: (status: ConnectionStatus) => void;
}

interface NotificationService {
  subscribe: (player: { playerId: string; sessionToken: string }, handlers: Handlers) => () => void;
}

const FIRST_RETRY_MS = 5000;
/**
 * 5 * 60_000 is 300,000 ms. It serves as the limit for the first connection's pauses and as the
 * fixed wait before a lost connection is tried again.
 */
const LONGEST_RETRY_MS = 5 * 60_000;

/** The casino's notices for one player, over a push connection of their own. */
export const createPubNubNotificationService = (options: {
  subscribeKey: string;
  jurisdictionCode: string;
  createAdapter?: () => DiffusionAdapter;
}): NotificationService => ({
  // Starts connecting at once and returns the function that ends everything, which may be called
  // at any moment, even during an attempt or a pause.
  subscribe({ playerId, sessionToken }, { onNotice, onConnection }) {
    const adapter = options.createAdapter?.() ?? new DiffusionAdapter();
    let isOver = false;
    // Decides who repeats a failed connection. Without it an error during the first attempts would
    // set a timer here as well as in openUntilItStands, and two retries would run side by side.
    let hasStood = false;
    let retry: ReturnType<typeof setTimeout> | undefined;
    const stopListening = adapter.onConnectionChange((state) => {
      const status = mapConnectionState(state);
      if (status) onConnection(status);
      // The adapter restores a connection that once stood, but gives up after some minutes.
      if (state !== ConnectionState.ERROR || !hasStood) return;
      // A rejected reconnect is swallowed; the next try comes when the adapter reports ERROR again
      // and sets a new timer.
      retry = setTimeout(() => void adapter.reconnect().catch(() => {}), LONGEST_RETRY_MS);
    });
    const open = async () => {
      await adapter.connect({
        url: toSocketUrl(`${getSettings().pushOrigin}/casino-notices`),
        principal: `${getApiUniverse(options.jurisdictionCode)}/${playerId}`,
        credentials: sessionToken,
        autoReconnect: true,
      });
      // For key "key" and player "7" the topic is "casino-notices/key/7". Values that fail the
      // schema are ignored without ending the subscription.
      await adapter.subscribe(`casino-notices/${options.subscribeKey}/${playerId}`, (_topic, value) => {
        const notice = CasinoNoticeSchema.safeParse(value);
        if (notice.success) onNotice(notice.data);
      });
      // Set after the subscription as well, so a connection without its topic still counts as a
      // failed opening and is repeated in full.
      hasStood = true;
    };
    // The first connection is its caller's to repeat.
    const openUntilItStands = (failures = 0): Promise<void> =>
      open().catch(() => {
        // An attempt may fail after the player has left, when there was no timer yet to clear;
        // without this check it would set a new one.
        if (isOver) return;
        // The first failure passes 0, the next 1, and so on, so the pause can follow the number of
        // failures in a row.
        const pause = retryPause(failures, FIRST_RETRY_MS, LONGEST_RETRY_MS);
        retry = setTimeout(() => void openUntilItStands(failures + 1), pause);
      });
    void openUntilItStands();
    return () => {
      isOver = true;
      clearTimeout(retry);
      // Before the disconnect, so that a connection closed on purpose is not told to onConnection
      // as a lost one.
      stopListening();
      adapter.disconnect();
    };
  },
});

/**
 * Each type has a topic of its own; the promotions machine hears the one for ended bonuses and
 * refreshes the bonus data.
 */
function publish(notice: CasinoNotice): void {
  if (notice.type === 'w2g') messageBus.emit(realtimeW2gReceivedTopic, notice);
  else if (notice.type === 'tracking') messageBus.emit(realtimeTrackingCompletedTopic, notice);
  else messageBus.emit(realtimeBonusTerminatedTopic, notice);
}

const createRealtimeBridgeMachine = (service: NotificationService) =>
  createMachine({
    id: 'casino-bridge-realtime',
    invoke: {
      src: listen(() => {
        let player: string | undefined;
        let end: (() => void) | undefined;
        // Safe to repeat: "end" is emptied after its call, so a second logout finds nothing to
        // end.
        const leave = () => {
          end?.();
          end = undefined;
          player = undefined;
        };
        return [
          messageBus.on(sessionStateTopic, (session) => {
            if (session.status !== 'loggedIn') return leave();
            // A new token of the same player leaves the open connection alone.
            if (session.playerId === player) return;
            // Ends the former player's subscription before the new one replaces "end"; otherwise
            // nothing could close the old connection any more.
            leave();
            player = session.playerId;
            end = service.subscribe(session, {
              onNotice: publish,
              onConnection: (status) => messageBus.emit(realtimeConnectionChangedTopic, { status }),
            });
          }),
          leave,
        ];
      }),
    },
  });

export const RealtimeModuleFactory: ModuleFactory<BridgeConfig> = async ({
  featureConfiguration: { modules, jurisdictionCode },
  addStateMachine,
}) => {
  // Besides skipping the module, this check narrows the settings to the variant that has a
  // subscribeKey.
  if (!modules.realtime.enabled) return;
  const { subscribeKey } = modules.realtime;
  addStateMachine(createRealtimeBridgeMachine(createPubNubNotificationService({ subscribeKey, jurisdictionCode })));
};
