import { createHmac } from 'node:crypto';
import type { Area } from '../../operator';

/** Signs for the chat who the player is. The chat itself is a page of the main site. */
export const area: Area = {
  name: 'live-chat',
  routes(app, { world }) {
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
      const hash = createHmac('sha256', appId)
        .update(JSON.stringify([identity, hashCreationTime]))
        .digest('hex');
      return c.json({ ...identity, hash, hashCreationTime });
    });
  },
};
