/*
 * Plays the operator's side of the location check, next to the vendor's side that vendorRoutes
 * adds. A client fetches a licence here, trades it at the vendor for a packet, and posts that
 * packet to the transaction route, where world.locations judges it. The sportsbook and the
 * racebook run the same two routes under their own prefixes, and a packet for one is refused by
 * the other. What the judge finds is steered by the whereabouts switch at the end. The remaining
 * routes cover retail venues and two help pages.
 */
import { html } from 'hono/html';
import { z } from 'zod';
import { checkedBody } from '../../controls/checkedBody';
import type { Area } from '../../operator';
import { sitePage } from '../../pages/sitePage';
import { HOUR_MS, isoTime } from '../../world/clock';
import { REGION } from '../identity/paths';
import { encode, readPacket } from './packet';
import { vendorRoutes } from './vendor';

const LICENSE_VALIDITY_MS = 24 * HOUR_MS;
const NO_SESSION = { code: 'Unauthorized', message: 'No session' };
const FOREIGN_PACKET = { code: 'InvalidPacket', message: 'The packet was not made for this player and product' };

/**
 * Each field may be left out. validityMs may be negative as well, and its bounds of 1e12 ms are
 * about 31.7 years either way.
 */
const whereaboutsSchema = z.strictObject({
  detectedState: z.string().optional(),
  isOutsideFence: z.boolean().optional(),
  validityMs: z.number().min(-1e12).max(1e12).optional(),
  coordinates: z.strictObject({ lat: z.number(), lon: z.number() }).nullable().optional(),
  hints: z.array(z.string()).optional(),
  venue: z.string().optional(),
  product: z.enum(['sportsbook', 'racebook']).optional(),
});

/** Licences and verdicts of the location check, for the sportsbook, the racebook and the retail venues. */
export const area: Area = {
  name: 'location',
  routes(app, operator) {
    const { world } = operator;
    vendorRoutes(app, operator);

    // "as const" keeps each product a literal, as the type of judge and the comparison with the
    // packet's product want it.
    for (const [product, prefix] of [
      ['sportsbook', 'geocomply'],
      ['racebook', 'geocomply-racebook'],
    ] as const) {
      app.get(`${REGION}/${prefix}/license`, (c) => {
        if (!world.sessionOf(c.req.header('authorization'))) return c.json(NO_SESSION, 401);
        // The expiry is written into the licence itself, where the vendor reads it back. Nothing
        // about issued licences is stored here.
        const expiresAt = world.clock.now() + LICENSE_VALIDITY_MS;
        return c.json({ license: encode({ product, expiresAt }), expiration: isoTime(expiresAt) });
      });

      app.post(`${REGION}/${prefix}/transaction`, async (c) => {
        const session = world.sessionOf(c.req.header('authorization'));
        if (!session) return c.json(NO_SESSION, 401);
        // Plain text, whatever the content type says.
        const packet = readPacket(await c.req.text());
        // An unreadable packet is undefined, so its userId differs from the player's and it falls
        // under the same 400. Past this line the packet is known to exist.
        if (packet?.userId !== session.account.playerId || packet.product !== product)
          return c.json(FOREIGN_PACKET, 400);

        // Judges from the time the packet was taken, not the time it arrived, so posting it again
        // does not buy more time. The state comes from the path.
        const verdict = world.locations.judge(session.id, product, c.req.param('state'), packet.takenAt);
        // The id is the packet's time in base 36, so the same packet gives the same id each time
        // it is sent.
        const transaction = { gc_transaction: `tx-${packet.takenAt.toString(36)}`, user_id: packet.userId };
        const detectedStateCode = verdict.detectedState;
        // A refusal is a 409 that carries the hints for the player, each wrapped as a value.
        if (!verdict.isAccepted) {
          const troubleshooter = { messages: verdict.hints.map((value) => ({ value })) };
          return c.json({ detectedStateCode, transaction: { ...transaction, troubleshooter } }, 409);
        }
        // Rounds up, so 1500 ms left gives 2 seconds, and never goes below 0.
        const secondsLeft = Math.max(0, Math.ceil((verdict.expiresAt - world.clock.now()) / 1000));
        return c.json({
          expiration: isoTime(verdict.expiresAt),
          detectedStateCode,
          transaction: { ...transaction, geolocate_in: secondsLeft },
          coordinates: verdict.coordinates ?? undefined,
        });
      });
    }

    app.post(`${REGION}/geocomply-tethered-registration/1/:universe/:playerId/registration-details`, async (c) => {
      const { universe, playerId } = c.req.param();
      if (!world.sessionOf(c.req.header('authorization'))) return c.json(NO_SESSION, 401);
      // Only the player is compared here, so a packet for either product will do.
      if (readPacket(await c.req.text())?.userId !== playerId) return c.json(FOREIGN_PACKET, 400);
      const { venue } = world.locations.whereabouts;
      // Without a venue the call still succeeds, with details set to null.
      const details = venue ? { revShareCode: 'RS-1042', location: venue, beaconZone: 'Sportsbook Lounge' } : null;
      return c.json({ playerId, universe, details });
    });

    app.get('/sites/geolocation-installer/installer/url/', (c) => {
      // Any system other than "mac" gets the Windows text, also when the query names none.
      const system = c.req.query('os') === 'mac' ? 'macOS' : 'Windows';
      const body = html`<h1>Player Location Check for ${system}</h1>
        <p class="lead">Version ${c.req.query('version')}. It confirms that you are in a state where you may bet.</p>
        <section class="card">
          <h2>1. Install</h2>
          <p>Open the downloaded file and follow its steps.</p>
        </section>
        <section class="card">
          <h2>2. Return</h2>
          <p>Go back to the sportsbook. It checks your location again by itself.</p>
        </section>`;
      return sitePage(c, { site: 'Player Location Check', title: 'Download', body });
    });

    app.get('/sites/main/sportsbook-and-casino/:country/:state/getting-started/geo-comply', (c) => {
      const body = html`<h1>Verifying your location</h1>
        <p class="lead">The law requires us to confirm where you are before you bet.</p>
        <section class="card">
          <h2>On a phone</h2>
          <p>Turn on location services and Wi-Fi, and allow Precise Location for the app.</p>
        </section>
        <section class="card">
          <h2>On a computer</h2>
          <p>Install Player Location Check, keep it running, and allow Location in your browser.</p>
        </section>
        <section class="card">
          <h2>Still not verified?</h2>
          <p>Turn off any VPN or remote desktop program, and move away from the state line.</p>
        </section>`;
      return sitePage(c, { site: 'Varantis', title: 'Verifying your location', body });
    });

    app.put('/sandbox/location/whereabouts', async (c) => {
      // Replaces the whereabouts as a whole: a field missing from the body is unset, not kept from
      // the last call.
      world.locations.whereabouts = await checkedBody(c, whereaboutsSchema);
      return c.json({ ok: true });
    });
  },
};
