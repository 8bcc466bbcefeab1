/*
 * Handles breaks and self-exclusions, and registers the routes for limits, reminders and notices.
 * A cool-off lives in the player's coolOffEndsAt, while the exclusions list keeps a record of each
 * request, cool-offs included. Status is worked out from both against the world's clock. A
 * self-exclusion needs a confirmed code first and ends the player's sessions a minute later; a
 * cool-off takes effect without either.
 */
import type { CoolOffStatusSchema, ExclusionConfigSchema } from '@varantis/responsible-gaming/coolOff';
import type { Context } from 'hono';
import { z } from 'zod';
import { checkedBody } from '../../controls/checkedBody';
import type { Area } from '../../operator';
import { endOfPeriod, isoTime, MINUTE_MS } from '../../world/clock';
import type { Exclusion, Player } from '../../world/player';
import { isSelfExcluded, selfExclusionOf } from '../../world/standing';
import { deskOf } from '../identity/IdentityDesk';
import { GLOBAL } from '../identity/paths';
import { endSession } from '../identity/sessions';
import { limitRoutes } from './limitRoutes';
import { limitSwitches } from './limitSwitches';
import { noticeRoutes } from './noticeRoutes';
import { reminderRoutes } from './reminderRoutes';

/** What the law of each state or province allows. */
const COOL_OFF_PERIODS: Record<string, { min: string; max?: string }[]> = {
  'bq-ca-on': [{ min: 'P1D' }, { min: 'P7D' }, { min: 'P30D' }],
  'bq-ca-ab': [{ min: 'P1D' }, { min: 'P7D' }, { min: 'P30D' }],
};
const US_COOL_OFF = [{ min: 'P3D', max: 'P30D' }];

/**
 * Used both for the periods offered and for checking a request, so the two can't drift apart.
 */
const SELF_EXCLUSION = ['P6M', 'P1Y', 'P5Y'];

const CoolOffBody = z.object({
  exclusionPeriod: z.object({ type: z.literal('cool-off'), period: z.string().regex(/^P\d+D$/) }),
});
/**
 * The type decides which period is valid: whole days for a cool-off, one of the listed spans for a
 * temporary exclusion, and none at all for a permanent one.
 */
const ExclusionBody = z.object({
  exclusionPeriod: z.discriminatedUnion('type', [
    CoolOffBody.shape.exclusionPeriod,
    z.object({ type: z.literal('temporary'), period: z.enum(SELF_EXCLUSION) }),
    z.object({ type: z.literal('permanent'), period: z.undefined().optional() }),
  ]),
});

/** Long enough to read what the app says of the exclusion, before the notice of the ended session covers it. */
const LAST_MINUTE_MS = MINUTE_MS;

const CoolOff = z.strictObject({ username: z.string(), endsInMs: z.number().nullable() });

/** Limits, reminders, breaks and self-exclusions. The last two hold in every state, and their records stay. */
export const area: Area = {
  name: 'responsible-gaming',
  routes(app, operator) {
    const { world } = operator;
    limitRoutes(app, operator);
    limitSwitches(app, operator);
    reminderRoutes(app, operator);
    noticeRoutes(app, operator);
    operator.on('session.timeIsUp', (session) => endSession(operator, session, { name: 'time-limit-reached' }));

    // Both parts of the path must match the session's account. No session and another player's
    // path give the same undefined, which the handlers answer with 401.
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
          { type: 'temporary', period: SELF_EXCLUSION.map((min) => ({ min })) },
          { type: 'permanent' },
        ],
      } satisfies z.input<typeof ExclusionConfigSchema>),
    );

    /** What has ended stays on record until something newer takes its place. */
    const recordOf = (player: Player) => {
      const { coolOffEndsAt, exclusions = [] } = player;
      // Cool-offs are in the same list and have to be passed over, or a later break would hide the
      // self-exclusion before it.
      const last = exclusions.findLast(({ type }) => type !== 'cool-off');
      if (coolOffEndsAt && !selfExclusionOf(player, world.clock))
        return { status: 'cool-off', exclusionEnd: isoTime(coolOffEndsAt) };
      if (!last) return { status: 'not-excluded' };
      // One that is still running goes before the last one recorded. A permanent exclusion has no
      // end and reports null.
      const { type, endsAt } = selfExclusionOf(player, world.clock) ?? last;
      return { status: type, exclusionEnd: endsAt === undefined ? null : isoTime(endsAt) };
    };

    const PLAYER = `${GLOBAL}/exclusion-api/v1/excluded-players/universe/:universe/player-id/:playerId`;
    app.get(PLAYER, (c) => {
      const player = ownPlayer(c);
      if (!player) return c.json(NO_SESSION, 401);
      return c.json(recordOf(player) satisfies z.input<typeof CoolOffStatusSchema>);
    });

    app.get(`${PLAYER}/history`, (c) => {
      const player = ownPlayer(c);
      return player ? c.json(player.exclusions ?? []) : c.json(NO_SESSION, 401);
    });

    const keep = (player: Player, type: Exclusion['type'], period: string | null, endsAt?: number) => {
      const createdAt = isoTime(world.clock.now());
      player.exclusions = [...(player.exclusions ?? []), { createdAt, type, period, endsAt }];
    };

    /** A cool-off begins now, also when it is asked for twice; an extension begins where the running one ends. */
    const coolOff = (player: Player, period: string, from = world.clock.now()) => {
      // A request never shortens a break: with 30 days left, asking for P3D leaves the end where
      // it is, and that later end is what goes on record.
      player.coolOffEndsAt = Math.max(endOfPeriod(from, period), player.coolOffEndsAt ?? 0);
      keep(player, 'cool-off', period, player.coolOffEndsAt);
    };

    app.post(`${PLAYER}/exclusion`, async (c) => {
      const player = ownPlayer(c);
      if (!player) return c.json(NO_SESSION, 401);
      const { type, period } = (await checkedBody(c, ExclusionBody)).exclusionPeriod;
      if (type === 'cool-off') {
        coolOff(player, period);
        return c.json({ ok: true });
      }
      // Asked for twice, when the first response was lost.
      if (isSelfExcluded(player, world.clock)) return c.json({ ok: true });
      const desk = deskOf(world);
      // The first request normally has no spendable id, so it gets a 403 with a new challenge, and
      // the client repeats it with that id in the header. If the desk gives no challenge, the
      // answer is 429. Nothing is recorded until the spend succeeds.
      if (!desk.spend(c.req.header('Mfa-Id'))) {
        const challenge = desk.challenge(player.username);
        if (!challenge) return c.json({ __type: 'TooManyCodes' }, 429);
        return c.json({ ActionRequiresMfa: { mfaId: challenge.id, channel: 'sms' } }, 403);
      }
      keep(player, type, period ?? null, period ? endOfPeriod(world.clock.now(), period) : undefined);
      world.clock.after(LAST_MINUTE_MS, () => {
        // Sessions are looked up when the minute is over, so one opened in the meantime ends as
        // well. The copy keeps the loop independent of changes to the map.
        for (const session of [...world.sessions.values()])
          if (session.player === player) endSession(operator, session, { underlyingReason: 'self-excluded' });
      });
      return c.json({ ok: true });
    });

    app.patch(`${PLAYER}/exclusion/cool-off`, async (c) => {
      const player = ownPlayer(c);
      if (!player) return c.json(NO_SESSION, 401);
      const { period } = (await checkedBody(c, CoolOffBody)).exclusionPeriod;
      // Starts from the later of now and the present end: with 5 days left, P3D ends in 8 days.
      // After a break that is over, it counts from now.
      coolOff(player, period, Math.max(world.clock.now(), player.coolOffEndsAt ?? 0));
      return c.json({ ok: true });
    });
    app.delete(`${PLAYER}/exclusion/cool-off`, (c) => {
      const player = ownPlayer(c);
      if (!player) return c.json(NO_SESSION, 401);
      // Only the end is cleared; the entry in the exclusions list stays in the history.
      player.coolOffEndsAt = undefined;
      return c.json({ ok: true });
    });

    app.put('/sandbox/responsible-gaming/cool-off', async (c) => {
      const { username, endsInMs } = await checkedBody(c, CoolOff);
      const player = world.playerByUsername(username);
      if (!player) return c.json({ error: 'no such player' }, 404);
      // Sets the end directly, so unlike a player's own request it can shorten a break, and it
      // leaves no entry in the history. Null removes the break.
      player.coolOffEndsAt = endsInMs === null ? undefined : world.clock.now() + endsInMs;
      return c.json({ ok: true });
    });
  },
};
