/*
 * Stands in for the location vendor: it serves the web client, trades licences for packets and
 * pushes network events to connected sockets. Testers can plant a failure that the connect or
 * locate call then reports, and can fire an event at all sockets at once. The planted failure, the
 * sockets and the serial live in this closure, so each call of vendorRoutes has its own.
 */
import type { Hono } from 'hono';
import type { WebSocket } from 'ws';
import { z } from 'zod';
import { checkedBody } from '../../controls/checkedBody';
import type { Operator } from '../../operator';
import { encode, readLicense } from './packet';
import { WEB_CLIENT } from './webClient';

/**
 * Errors go out with status 200, as the client looks for a code in the body.
 */
const INVALID_LICENSE = { code: 606, message: 'The licence is not valid' };
const EXPIRED_LICENSE = { code: 608, message: 'The licence has expired' };

/**
 * Not strict, because the web client also sends its custom fields, which are dropped here.
 */
const locateSchema = z.object({ license: z.string(), userId: z.string().min(1), reason: z.string() });
const failureSchema = z.strictObject({
  on: z.enum(['connect', 'locate']).default('locate'),
  code: z.number(),
  message: z.string().default('The location could not be taken'),
  times: z.number().int().positive().optional(),
});

/** The location vendor: its web client, and the service behind that and behind the phone's stand-in. */
export function vendorRoutes(app: Hono, operator: Operator): void {
  const { clock } = operator.world;
  const devices = new Set<WebSocket>();
  let failure: z.infer<typeof failureSchema> | undefined;
  let serial = 0;
  // A planted failure must not outlive a reset of the world.
  operator.on('world.reset', () => (failure = undefined));

  // Uses up one failure if it is meant for this call. With times 2 the first two calls fail and
  // the third goes through; without times each call fails until the switch is removed.
  function takeFailure(on: 'connect' | 'locate') {
    if (failure?.on !== on || failure.times === 0) return undefined;
    if (failure.times) failure.times -= 1;
    return { code: failure.code, message: failure.message };
  }

  app.get('/geolocation/client.js', (c) => c.body(WEB_CLIENT, 200, { 'content-type': 'text/javascript' }));
  app.post('/geolocation/connect', (c) => c.json(takeFailure('connect') ?? {}));
  app.post('/geolocation/locate', async (c) => {
    const { license, userId, reason } = await checkedBody(c, locateSchema);
    const granted = readLicense(license);
    if (!granted) return c.json(INVALID_LICENSE);
    // A licence is already expired at the very instant it names.
    if (granted.expiresAt <= clock.now()) return c.json(EXPIRED_LICENSE);
    // Without the custom fields: they hold the session's token, and anyone can read this packet.
    const packet = encode({ product: granted.product, userId, reason, takenAt: clock.now(), serial: ++serial });
    // Asked only after the licence has passed, so a bad licence does not use up a planted failure.
    return c.json(takeFailure('locate') ?? { packet });
  });
  operator.onUpgrade(/^\/geolocation\/events$/, (socket) => {
    devices.add(socket);
    // Without this, events would go on being sent to closed sockets, and the 409 for no devices
    // would not come back.
    socket.on('close', () => devices.delete(socket));
  });

  app.put('/sandbox/location/sdk-failure', async (c) => {
    failure = await checkedBody(c, failureSchema);
    return c.json({ ok: true });
  });
  app.delete('/sandbox/location/sdk-failure', (c) => {
    failure = undefined;
    return c.json({ ok: true });
  });
  app.post('/sandbox/location/events', async (c) => {
    const { event } = await checkedBody(c, z.strictObject({ event: z.enum(['ip-change', 'lost-connection']) }));
    if (devices.size === 0) return c.json({ error: 'no device is being watched' }, 409);
    for (const device of devices) device.send(event);
    return c.json({ ok: true });
  });
}
