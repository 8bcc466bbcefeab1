import type { CoolOffStatusSchema, ExclusionConfigSchema } from '@varantis/responsible-gaming/coolOff';
import type { Context } from 'hono';
import { z } from 'zod';
import { checkedBody } from '../../controls/checkedBody';
import type { Area } from '../../operator';
import { HOUR_MS, isoTime } from '../../world/clock';
import { GLOBAL } from '../identity/paths';
import { endSession } from '../identity/sessions';
import { limitRoutes } from './limitRoutes';
import { limitSwitches } from './limitSwitches';
import { reminderRoutes } from './reminderRoutes';

/** What the law of each state or province allows. */
const COOL_OFF_PERIODS: Record<string, { min: string; max?: string }[]> = {
  'bq-ca-on': [{ min: 'P1D' }, { min: 'P7D' }, { min: 'P30D' }],
};
const US_COOL_OFF = [{ min: 'P3D', max: 'P30D' }];

const DAYS = /^P(\d+)D$/;
const Exclusion = z.object({
  exclusionPeriod: z.object({ type: z.literal('cool-off'), period: z.string().regex(DAYS) }),
});

const CoolOff = z.strictObject({ username: z.string(), endsInMs: z.number().nullable() });

/** Limits, reminders and breaks from betting. A cool-off holds in every state, and its record stays when it has ended. */
export const area: Area = {
  name: 'responsible-gaming',
  routes(app, operator) {
    const { world } = operator;
    limitRoutes(app, operator);
    limitSwitches(app, operator);
    reminderRoutes(app, operator);
    operator.on('session.timeIsUp', (session) => endSession(operator, session, { name: 'time-limit-reached' }));

    const ownPlayer = (c: Context) => {
      const account = world.sessionOf(c.req.header('authorization'))?.account;
      const { universe, playerId } = c.req.param() as { universe?: string; playerId?: string };
      return account?.playerId === playerId && account?.universe === universe ? account?.player : undefined;
    };
    const NO_SESSION = { message: 'no session' };

    app.get(`${GLOBAL}/exclusion-api/v1/configs/universe/:universe`, (c) =>
      c.json({
        rules: [
          { type: 'cool-off', period: COOL_OFF_PERIODS[c.req.param('universe')] ?? US_COOL_OFF },
          { type: 'temporary', period: [{ min: 'P6M' }, { min: 'P1Y' }, { min: 'P5Y' }] },
          { type: 'permanent' },
        ],
      } satisfies z.input<typeof ExclusionConfigSchema>),
    );

    const PLAYER = `${GLOBAL}/exclusion-api/v1/excluded-players/universe/:universe/player-id/:playerId`;
    app.get(PLAYER, (c) => {
      const player = ownPlayer(c);
      if (!player) return c.json(NO_SESSION, 401);
      const record = player.coolOffEndsAt
        ? { status: 'cool-off', exclusionEnd: isoTime(player.coolOffEndsAt) }
        : { status: 'not-excluded' };
      return c.json(record satisfies z.input<typeof CoolOffStatusSchema>);
    });

    app.get(`${PLAYER}/history`, (c) => {
      const player = ownPlayer(c);
      return player ? c.json(player.exclusions ?? []) : c.json(NO_SESSION, 401);
    });

    /** A new cool-off begins now, an extension where the running one ends. */
    const begin = async (c: Context) => {
      const player = ownPlayer(c);
      if (!player) return c.json(NO_SESSION, 401);
      const { exclusionPeriod } = await checkedBody(c, Exclusion);
      const days = Number(DAYS.exec(exclusionPeriod.period)?.[1]);
      const from = Math.max(world.clock.now(), player.coolOffEndsAt ?? 0);
      player.coolOffEndsAt = from + days * 24 * HOUR_MS;
      player.exclusions = [
        ...(player.exclusions ?? []),
        { createdAt: isoTime(world.clock.now()), type: 'cool-off', period: exclusionPeriod.period },
      ];
      return c.json({ ok: true });
    };
    app.post(`${PLAYER}/exclusion`, begin);
    app.patch(`${PLAYER}/exclusion/cool-off`, begin);
    app.delete(`${PLAYER}/exclusion/cool-off`, (c) => {
      const player = ownPlayer(c);
      if (!player) return c.json(NO_SESSION, 401);
      player.coolOffEndsAt = undefined;
      return c.json({ ok: true });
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
