import type { CoolOffStatusSchema } from '@varantis/responsible-gaming/coolOff';
import { z } from 'zod';
import { checkedBody } from '../../controls/checkedBody';
import type { Area } from '../../operator';
import { isoTime } from '../../world/clock';
import { GLOBAL } from '../identity/paths';

const CoolOff = z.strictObject({ username: z.string(), endsInMs: z.number().nullable() });

/** Breaks from betting. A cool-off holds in every state, and its record stays when it has ended. */
export const area: Area = {
  name: 'responsible-gaming',
  routes(app, operator) {
    const { world } = operator;

    app.get(`${GLOBAL}/exclusion-api/v1/excluded-players/universe/:universe/player-id/:playerId`, (c) => {
      const account = world.sessionOf(c.req.header('authorization'))?.account;
      const { universe, playerId } = c.req.param();
      if (account?.playerId !== playerId || account.universe !== universe)
        return c.json({ message: 'no session' }, 401);
      const { coolOffEndsAt } = account.player;
      const record = coolOffEndsAt
        ? { status: 'cool-off', exclusionEnd: isoTime(coolOffEndsAt) }
        : { status: 'not-excluded' };
      return c.json(record satisfies z.input<typeof CoolOffStatusSchema>);
    });

    app.put('/sandbox/responsible-gaming/cool-off', async (c) => {
      const { username, endsInMs } = await checkedBody(c, CoolOff);
      const player = world.playerByUsername(username);
      if (!player) return c.json({ error: 'no such player' }, 404);
      player.coolOffEndsAt = endsInMs === null ? undefined : world.clock.now() + endsInMs;
      return c.json({ ok: true });
    });
  },
};
