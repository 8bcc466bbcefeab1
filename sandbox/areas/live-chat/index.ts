/*
 * Serves the chat page under two site addresses and hands the chat widget the logged-in player's
 * identity with an HMAC over it.
 */
import { createHmac } from 'node:crypto';
import type { Area } from '../../operator';
import { chatPage } from './chatPage';

/** The chat's page, on the main and the help site, and the signature that tells it who the player is. */
export const area: Area = {
  name: 'live-chat',
  routes(app, { world }) {
    app.get('/sites/:site/:section/support/chat', chatPage);
    app.get('/sites/help/support/chat', chatPage);

    // The first path segment may be "pam" alone or go on with lower-case letters and hyphens.
    app.get('/:base{pam[a-z-]*}/global-accounts/integrations/sprinklr/signature', (c) => {
      const player = world.sessionOf(c.req.header('authorization'))?.player;
      if (!player) return c.json({ message: 'no session' }, 401);
      const appId = c.req.header('X-Sprinklr-App-Id');
      if (!appId) return c.json({ message: 'X-Sprinklr-App-Id is missing' }, 400);

      const { firstName, lastName, email, countryCallCode, mobileNumber } = player.profile;
      const identity = {
        id: player.globalId,
        firstName,
        lastName,
        email,
        phoneNo: `+${countryCallCode}${mobileNumber}`,
      };
      const hashCreationTime = world.clock.now();
      // The hash covers the JSON text, so the order of the identity fields and of the pair
      // matters. The time that is hashed is also the one returned, since the hash cannot be
      // recomputed without it.
      const hash = createHmac('sha256', appId)
        .update(JSON.stringify([identity, hashCreationTime]))
        .digest('hex');
      return c.json({ ...identity, hash, hashCreationTime });
    });
  },
};
