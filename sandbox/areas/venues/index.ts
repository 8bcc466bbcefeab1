/*
 * Serves the content, map and chat pages through which a player finds a venue. The first two read
 * the same `VENUES` list, so a listed venue's coordinates lead the directions page back to its
 * name and address.
 */
import type { VenueEntry } from '@varantis/identity/venue';
import { html } from 'hono/html';
import type { Area } from '../../operator';
import { sitePage } from '../../pages/sitePage';
import { VENUES } from '../../world/venues';
import { chatPage } from '../live-chat/chatPage';

/** The partners at which players prove who they are, and the sites that lead there. */
export const area: Area = {
  name: 'venues',
  routes(app) {
    app.get('/sites/content/v3/content_types/tetheredreglocation/entries', (c) => {
      // `query` is JSON text such as {"apps":"x"}, and only venues listed for exactly that value
      // are returned.
      const { apps } = JSON.parse(c.req.query('query') ?? '{}') as { apps?: string };
      const entries = VENUES.filter(({ listedFor }) => listedFor === apps).map((venue) => {
        const { id: uid, name: title, lat: latitude, lng: longitude, address, city, state, zip: zip_code } = venue;
        return { uid, title, latitude, longitude, address, city, state, zip_code } satisfies VenueEntry;
      });
      return c.json({ entries });
    });

    app.get('/sites/maps/maps/dir/', (c) => {
      // "32.3,-90.2" becomes two numbers, which must both equal a venue's own. Coordinates that no
      // venue has are shown as they are, under a general heading.
      const [lat, lng] = (c.req.query('destination') ?? '').split(',').map(Number);
      const venue = VENUES.find((each) => each.lat === lat && each.lng === lng);
      const place = venue ? `${venue.address}, ${venue.city}, ${venue.state} ${venue.zip}` : `${lat}, ${lng}`;
      const body = html`<h1>${venue?.name ?? 'Your destination'}</h1>
        <p class="lead">${place}</p>
        <section class="card">
          <h2>By car</h2>
          <p>Choose where you start, and the fastest way is shown here.</p>
        </section>`;
      return sitePage(c, { site: 'Maps', title: 'Directions', body });
    });

    app.get('/sites/support-chat/app/chat/chat_launch', chatPage);
  },
};
