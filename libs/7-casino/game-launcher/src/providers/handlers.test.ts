/*
 * Feeds raw messages of several studios' pages to their handlers and checks what comes out on the
 * message bus. Listeners write each topic they hear into `heard` in a short form, and `tell`
 * returns that list for a fresh handler. The last test runs the script for the page itself against
 * a made-up window.
 */
import {
  depositRequestedTopic,
  gameChangedTopic,
  gameCloseRequestedTopic,
  gameReloadRequestedTopic,
  iframePostMessageTopic,
  messageBus,
} from '@varantis/core-data-stream';

import { FRAME_SHIM } from './frameShim';
import { createProviderHandler } from './handlers';

let heard: unknown[];
const stops: (() => void)[] = [];
beforeEach(() => {
  heard = [];
  stops.push(
    messageBus.on(gameCloseRequestedTopic, ({ target }) => heard.push(`close ${target}`)),
    messageBus.on(depositRequestedTopic, ({ origin }) => heard.push(`deposit ${origin}`)),
    messageBus.on(gameReloadRequestedTopic, () => heard.push('reload')),
    messageBus.on(gameChangedTopic, ({ previousTableId, newTableId }) => heard.push([previousTableId, newTableId])),
    messageBus.on(iframePostMessageTopic, ({ data }) => heard.push(data)),
  );
});
afterEach(() => {
  // `splice(0)` empties the list while handing over its contents, so no listener is stopped twice
  // or stays on for the next test.
  for (const stop of stops.splice(0)) stop();
});

const tell = (supplier: string, ...messages: unknown[]) => {
  const handler = createProviderHandler(supplier, { correlationId: 'c', gameId: '1', target: 'quickplay' });
  // Emptied after the handler is made, so what a handler posts on creation, as for `playngo`,
  // stays out of the result. The listeners read the variable anew at each event and so write into
  // the new array.
  heard = [];
  for (const message of messages) handler(message);
  return heard;
};

// An empty list means that the message must have no effect. The number as `tableId` makes the
// whole message fail its schema, and the `constructor` rows prove that names inherited from
// `Object.prototype` are found neither as a word nor as a studio.
it.each([
  ['evolution', { type: 'IN_GAME_DEPOSIT_PRESSED' }, ['deposit evolution']],
  ['evolution', { event: 'EVO:RETURN_HOME' }, ['close quickplay']],
  ['evolution', { type: 'EVO:RETURN_HOME', tableId: 5 }, []],
  ['netent', { event: 'EVO:SHOW_DEPOSIT' }, ['deposit netent']],
  ['bragg', { wpgaction: 'close' }, ['close quickplay']],
  ['bragg', '{"wpgaction":"close"}', ['close quickplay']],
  ['dominaracreativevrn', { wpgaction: 'cashier' }, ['deposit dominaracreativevrn']],
  ['bragg', { wpgaction: 'constructor' }, []],
  ['agsdirect', 'please gotoDepositPage now', ['deposit ags']],
  ['playngo', { type: 'reloadGame' }, ['reload']],
  ['awagerdirect', { type: 'backToPartner' }, ['close quickplay']],
  ['dgc', { method: 'gel.close' }, ['close quickplay']],
  ['skywind', { type: 'quit' }, ['close quickplay']],
  ['igt', '{"message":"rgs2custReloadGame"}', ['close quickplay']],
  ['igt', 'rgs2custCloseGame', ['close quickplay']],
  ['igt', { message: 'rgs2custCloseGame' }, []],
  ['wazdan', { gcmevent: 'onGcmInit', action: 'redirect' }, []],
  ['constructor', { type: 'quit' }, []],
])('%s says %j', (supplier, message, expected) => expect(tell(supplier, message)).toEqual(expected));

it('follows a live table, and closes a game once', () => {
  const ready = { type: 'EVO:APPLICATION_READY', tableId: 'a' };
  const moved = (tableId: string) => ({ type: 'EVO:GAME_LIFECYCLE', tableId });
  // Ready at table `a`, the handler subscribes. The first move names the same table and is silent,
  // the second gives `['a', 'b']`, and the third finds `b` already remembered.
  expect(tell('evolution', ready, moved('a'), moved('b'), moved('b'))).toEqual([
    { command: 'EVO:EVENT_SUBSCRIBE', event: 'EVO:GAME_LIFECYCLE' },
    ['a', 'b'],
  ]);
  expect(tell('wazdan', { action: 'redirect' }, { gcmevent: 'redirect' })).toEqual(['close quickplay']);
});

it('hears on a phone what a page posts to the window around it, and not what the app has told the page', () => {
  const told: string[] = [];
  let hear: (event: object) => void = () => {};
  const page = {
    ReactNativeWebView: { postMessage: (text: string) => told.push(text) },
    addEventListener: (_name: string, listener: typeof hear) => (hear = listener),
  };
  new Function('window', FRAME_SHIM)(page);
  // The first event has no source, as with a message from the app, and must not be passed on. Of
  // the other two, the record arrives as JSON and the string unchanged.
  hear({ data: { messageType: 'addEventListener' }, source: null });
  hear({ data: { type: 'backToLobby' }, source: page });
  hear({ data: 'rgs2custCloseGame', source: page });
  expect(told).toEqual(['{"type":"backToLobby"}', 'rgs2custCloseGame']);
});
