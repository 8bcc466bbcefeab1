/*
 * Runs the notification service against a fake adapter whose connection can be switched off, with
 * Jest's clock moved by hand. One pass shows that a subscription outlives failed connections, the
 * other that leaving ends the attempts.
 */
import type { DiffusionAdapter } from '@varantis/core-data-stream/diffusion';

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
    // Keeps the service's handler in tell, so that the test can push a notice itself once the
    // service has subscribed.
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
  await jest.advanceTimersByTimeAsync(2 * MINUTE);
  const notice = { type: 'w2g', title: 'You won' };
  tell('casino-notices/key/7', notice);
  expect(onNotice).toHaveBeenCalledWith(notice);
  leave();

  isDown = true;
  connect.mockClear();
  const leaveAgain = join();
  await jest.advanceTimersByTimeAsync(100);
  leaveAgain();
  await jest.advanceTimersByTimeAsync(30 * MINUTE);
  // The one call is the attempt made before leaving; the thirty minutes after it must add none.
  expect(connect).toHaveBeenCalledTimes(1);
});
