/*
 * Translates what a studio's page says into the launcher's own topics: close the game, ask for a
 * deposit, reload, or a change of table. `createProviderHandler` picks a factory from a table by
 * the supplier's name and gives it the context of the game. The handler it returns then takes the
 * messages one by one, usually after JSON text has been turned back into a record. Some handlers
 * answer the page or keep state between messages, so a handler belongs to one launch and must not
 * be shared.
 */
import {
  depositRequestedTopic,
  gameChangedTopic,
  gameCloseRequestedTopic,
  gameReloadRequestedTopic,
  iframePostMessageTopic,
  messageBus,
} from '@varantis/core-data-stream';
import { webOrigin } from './origin';
import { openUrl } from '@varantis/platform';
import { z } from 'zod';

interface GameContext {
  correlationId: string;
  gameId: string;
  /** The launcher that shows the game. */
  target: string;
  /** The page about responsible gaming. */
  rgLink?: string;
}

/** Acts on one message of a game's page. */
export type ProviderHandler = (data: unknown) => void;

const text = z.string().optional();
/**
 * Goes onto the bus, not straight to the page; whoever listens to the topic has to deliver it.
 */
const post = (data: object, targetOrigin = '*') => messageBus.emit(iframePostMessageTopic, { data, targetOrigin });
const closeOf =
  ({ target }: GameContext) =>
  () =>
    messageBus.emit(gameCloseRequestedTopic, { target });
/**
 * Only builds the action. The topic goes out when the returned function is called, which lets the
 * tables below list actions without running them.
 */
const deposit = (correlationId: string, origin: string) => () =>
  messageBus.emit(depositRequestedTopic, { correlationId, origin });

type Actions = Record<string, () => void>;

/** Most studios send a record whose one field says what happened. */
const byField =
  (field: string, actions: Actions): ProviderHandler =>
  (data) => {
    // Anything but a record with text in this field, or without it, yields no word and is ignored.
    const message = z.object({ [field]: text }).safeParse(data);
    const word = message.success ? message.data[field] : undefined;
    // The word comes from the page, so only the table's own keys count. A plain lookup of
    // `constructor` would find the inherited function and call it.
    if (word !== undefined && Object.hasOwn(actions, word)) actions[word]!();
  };

const EvolutionMessage = z.object({ type: text, event: text, gameType: text, tableId: text });

/**
 * Remembers the table the player sits at for as long as the handler lives. A message with a field
 * of the wrong type is dropped whole, even when its `type` is a known one.
 */
function evolution(context: GameContext): ProviderHandler {
  const { correlationId, rgLink } = context;
  const close = closeOf(context);
  let currentTableId: string | undefined;
  const askForDeposit = deposit(correlationId, 'evolution');
  return (data) => {
    const message = EvolutionMessage.safeParse(data);
    if (!message.success) return;
    const { type, event, gameType = '', tableId } = message.data;
    // `type` wins and `event` is read only where `type` is absent, so both spellings reach the
    // same cases.
    switch (type ?? event) {
      case 'EVO:APPLICATION_READY':
        currentTableId = tableId ?? currentTableId;
        post({ command: 'EVO:EVENT_SUBSCRIBE', event: 'EVO:GAME_LIFECYCLE' });
        return;
      case 'EVO:SHOW_DEPOSIT':
      case 'IN_GAME_DEPOSIT_PRESSED':
      case 'showQuickDeposit':
        askForDeposit();
        return;
      case 'EVO:RETURN_HOME':
      case 'EVO:SESSION_INVALID':
        close();
        return;
      case 'EVO:SHOW_RESPONSIBLE_GAMING':
        if (rgLink) void openUrl(rgLink);
        return;
      case 'EVO:GAME_LIFECYCLE':
        // A change is announced only between two known tables. With `a` remembered, `b` emits `a`
        // to `b`; the same table again, or the first one ever named, is merely remembered.
        if (tableId && currentTableId && tableId !== currentTableId) {
          const previousTableId = currentTableId;
          messageBus.emit(gameChangedTopic, { correlationId, previousTableId, newTableId: tableId, gameType });
        }
        // A message without a table must not erase the one already known, or the next move would
        // go unannounced.
        currentTableId = tableId ?? currentTableId;
    }
  };
}

const wpg = (name: string) => (context: GameContext) =>
  byField('wpgaction', { cashier: deposit(context.correlationId, name), close: closeOf(context) });

const ags =
  ({ correlationId }: GameContext): ProviderHandler =>
  (data) => {
    if (typeof data === 'string' && data.includes('gotoDepositPage')) deposit(correlationId, 'ags')();
  };

function playngo(context: GameContext): ProviderHandler {
  const { correlationId, gameId } = context;
  // The page reports nothing that it was not asked for.
  for (const eventType of ['gameError', 'backToLobby', 'refreshBalance', 'reloadGame']) {
    post({ messageType: 'addEventListener', eventType });
  }
  const reloadGame = () => messageBus.emit(gameReloadRequestedTopic, { correlationId, gameId });
  return byField('type', { backToLobby: closeOf(context), reloadGame });
}

const awager = (context: GameContext) =>
  byField('type', {
    closeGame: closeOf(context),
    backToPartner: closeOf(context),
    showQuickDeposit: deposit(context.correlationId, 'awager'),
  });

const DgcMessage = z.object({ method: text, data: z.object({ origin: text }).optional() });

const dgc =
  (context: GameContext): ProviderHandler =>
  (data) => {
    const message = DgcMessage.safeParse(data);
    if (!message.success) return;
    if (message.data.method === 'gel.close') closeOf(context)();
    // The reply is addressed to the origin that the page named in its own message.
    if (message.data.method === 'gel.initialise') {
      post({ method: 'operator.ready', data: { origin: webOrigin() } }, message.data.data?.origin);
    }
  };

/**
 * Gets the word out of either form: `{"message":"rgs2custCloseGame"}` gives its `message`, while a
 * bare `rgs2custCloseGame` is no JSON, throws in the parser and comes back as it is.
 */
function igtWord(text: string): string {
  try {
    const { message } = JSON.parse(text) as { message?: unknown };
    return typeof message === 'string' ? message : text;
  } catch {
    return text;
  }
}

const igt =
  (context: GameContext): ProviderHandler =>
  (data) => {
    // The cheap test for `rgs2` comes first, so that other texts are never parsed. Both words that
    // are accepted after it close the game.
    if (typeof data !== 'string' || !data.includes('rgs2')) return;
    if (['rgs2custCloseGame', 'rgs2custReloadGame'].includes(igtWord(data))) closeOf(context)();
  };

/**
 * The order of the union matters. `{ gcmevent: 'onGcmInit', action: 'redirect' }` matches the
 * first form and gives `onGcmInit`, so its `action` is never looked at.
 */
const WazdanMessage = z.union([
  z.object({ gcmevent: z.string() }).transform(({ gcmevent }) => gcmevent),
  z.object({ action: z.string() }).transform(({ action }) => action),
]);

function wazdan(context: GameContext): ProviderHandler {
  // The page may say `redirect` more than once, in either form; the flag lets only the first one
  // ask for a close.
  let hasClosed = false;
  return (data) => {
    if (WazdanMessage.safeParse(data).data !== 'redirect' || hasClosed) return;
    hasClosed = true;
    closeOf(context)();
  };
}

/** By the studio's name in lower-case letters and digits. */
const PROVIDERS: Partial<Record<string, (context: GameContext) => ProviderHandler>> = {
  evolution,
  netent: (context) =>
    byField('event', {
      'EVO:SHOW_DEPOSIT': deposit(context.correlationId, 'netent'),
      'EVO:RETURN_HOME': closeOf(context),
    }),
  bragg: wpg('bragg'),
  dominaracreativevrn: wpg('dominaracreativevrn'),
  ags,
  agsdirect: ags,
  playngo,
  awager,
  awagerdirect: awager,
  dgc,
  skywind: (context) => byField('type', { quit: closeOf(context) }),
  igt,
  wazdan,
};

/** These send texts; all others send records. */
const SPEAK_IN_TEXTS = ['ags', 'agsdirect', 'igt'];

/** On a phone a record arrives as its JSON. */
function recordOf(data: unknown): unknown {
  // Text that is no JSON is passed on unchanged, and the handler's own check then decides about
  // it.
  if (typeof data !== 'string') return data;
  try {
    return JSON.parse(data);
  } catch {
    return data;
  }
}

/** Understands the messages of one game's page; those of an unknown studio it lets pass. */
export function createProviderHandler(supplierName: string, context: GameContext): ProviderHandler {
  // An own-property check again: a supplier called `constructor` must count as unknown and get the
  // handler that does nothing.
  const handle = Object.hasOwn(PROVIDERS, supplierName) ? PROVIDERS[supplierName]?.(context) : undefined;
  if (!handle) return () => {};
  // Studios that speak in texts get the raw string. Parsed first, an `igt` message in JSON would
  // arrive as a record and be refused.
  return SPEAK_IN_TEXTS.includes(supplierName) ? handle : (data) => handle(recordOf(data));
}
