/*
 * Checks that casino notices survive failed connections and that leaving ends the attempts. The
 * first test replaces the whole adapter, to steer the first connection; the second keeps the real
 * adapter and replaces the session beneath it, so that the adapter's own reconnecting takes part.
 * Time is advanced by hand, which lets minutes of waiting pass at once.
 */
import { DiffusionAdapter } from '@varantis/core-data-stream/diffusion';

import { createPubNubNotificationService } from './realtimeModule';

const MINUTE = 60_000;

it('hears the notices though the first connections failed, and tries no more after the player has left', async () => {
  let isDown = true;
  let tell: (topic: string, value: unknown) => void = () => {};
  const connect = jest.fn(async () => {
    if (isDown) throw new Error('down');
  });
  const adapter = {
    connect,
    onConnectionChange: () => () => {},
    // Keeps the handler that the service registers, so that the test can deliver a notice itself.
    subscribe: async (_topic: string, handler: typeof tell) => void (tell = handler),
    disconnect: () => {},
  };
  const service = createPubNubNotificationService({
    subscribeKey: 'key',
    jurisdictionCode: 'nj',
    createAdapter: () => adapter as unknown as DiffusionAdapter,
  });
  const onNotice = jest.fn();
  const join = () => service.subscribe({ playerId: '7', sessionToken: 't' }, { onNotice, onConnection: () => {} });

  const leave = join();
  await jest.advanceTimersByTimeAsync(MINUTE);
  isDown = false;
  // The pause in progress may have grown during the failed minute, so the connection gets longer
  // to succeed than it had to fail.
  await jest.advanceTimersByTimeAsync(2 * MINUTE);
  const notice = { type: 'w2g', title: 'You won' };
  tell('casino-notices/key/7', notice);
  expect(onNotice).toHaveBeenCalledWith(notice);
  leave();

  isDown = true;
  connect.mockClear();
  const leaveAgain = join();
  // Long enough for the first attempt to fail and set its retry, which leaving must then cancel.
  await jest.advanceTimersByTimeAsync(100);
  leaveAgain();
  await jest.advanceTimersByTimeAsync(30 * MINUTE);
  // That one call is the first attempt; a retry that outlived the player would have raised the
  // count within the 30 minutes.
  expect(connect).toHaveBeenCalledTimes(1);
});

it('hears the notices again after an outage that outlasts the tries of the connection', async () => {
  for (const method of ['warn', 'debug'] as const) jest.spyOn(console, method).mockImplementation(() => {});
  let isDown = false;
  let sessions = 0;
  const stream = { on: () => {}, close: () => {} };
  const session = {
    on: () => {},
    off: () => {},
    close: () => {},
    addValueStream: () => stream,
    select: async () => {},
    unsubscribe: async () => {},
    ping: async () => {
      if (isDown) throw new Error('down');
    },
  };
  const openSession = async () => {
    // Throws before counting, so "sessions" holds the connections that were opened and not the
    // tries.
    if (isDown) throw new Error('down');
    sessions += 1;
    return session as never;
  };
  const service = createPubNubNotificationService({
    subscribeKey: 'key',
    jurisdictionCode: 'nj',
    createAdapter: () => new DiffusionAdapter(openSession),
  });
  const onConnection = jest.fn();
  const leave = service.subscribe({ playerId: '7', sessionToken: 't' }, { onNotice: () => {}, onConnection });
  await jest.advanceTimersByTimeAsync(MINUTE);
  expect(sessions).toBe(1);
  isDown = true;
  await jest.advanceTimersByTimeAsync(30 * MINUTE);
  isDown = false;
  // Longer than the five minutes that the service waits before it asks the adapter to reconnect.
  await jest.advanceTimersByTimeAsync(10 * MINUTE);
  // Two sessions: the one before the outage and the one after it. The last status shows that the
  // recovery was told to the caller as well.
  expect([sessions, onConnection.mock.lastCall]).toEqual([2, ['connected']]);
  leave();
});
