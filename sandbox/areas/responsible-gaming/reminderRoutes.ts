/*
 * Answers for two reminders: how often a player wants a reality check, and whether the notice
 * about high deposits is due. The interval is stored on the player in the world. The deposit
 * notice is worked out from the ledger on each request and silenced by an acknowledgement, which
 * is remembered in a set that belongs to this one registration of the routes.
 */
import type { RealityCheckIntervalSchema } from '@varantis/responsible-gaming/realityCheck';
import type { DepositThresholdSchema } from '@varantis/responsible-gaming/depositThreshold';
import type { Hono } from 'hono';
import { z } from 'zod';
import { checkedBody } from '../../controls/checkedBody';
import type { Operator } from '../../operator';
import { sum } from '../../world/sports/dice';
import { GLOBAL, REGION } from '../identity/paths';
import { ownAccount } from './ownAccount';

/**
 * The interval is in minutes, up to 1440, which is a full day.
 */
const Interval = z.object({
  globalId: z.string(),
  playerId: z.string(),
  universe: z.string(),
  interval: z.int().min(0).max(1440),
});

/**
 * Keyed by universe; one that isn't listed falls back to the usual threshold.
 */
const THRESHOLDS_CENTS: Record<string, number | undefined> = { 'bq-wv': 500_000 };
const USUAL_THRESHOLD_CENTS = 250_000;

/** The reminder of how long one has played, and the notice about high deposits. */
export function reminderRoutes(app: Hono, { world, on }: Operator): void {
  const informed = new Set<string>();
  // Without this, a player who acknowledged before a reset would never see the notice after it.
  on('world.reset', () => informed.clear());

  app.get(`${GLOBAL}/reality-check/v1/interval/:globalId`, (c) => {
    const session = world.sessionOf(c.req.header('authorization'));
    if (!session || session.player.globalId !== c.req.param('globalId')) return c.json({ message: 'no session' }, 401);
    const { player, account } = session;
    // An interval of 0 can mean that nothing was chosen or that the player saved 0; created_by
    // tells the two apart, because it tests for undefined.
    return c.json({
      globalId: player.globalId,
      playerId: account.playerId,
      universe: account.universe,
      interval: player.realityCheckMinutes ?? 0,
      created_by: player.realityCheckMinutes === undefined ? 'SYSTEM' : 'PLAYER',
      created_at: '',
    } satisfies z.input<typeof RealityCheckIntervalSchema>);
  });
  app.post(`${GLOBAL}/reality-check/v1/interval`, async (c) => {
    const player = world.sessionOf(c.req.header('authorization'))?.player;
    const body = await checkedBody(c, Interval);
    // The body is parsed first, since its globalId must match the player of the session.
    if (!player || player.globalId !== body.globalId) return c.json({ message: 'no session' }, 401);
    player.realityCheckMinutes = body.interval;
    return c.json(body);
  });
  app.post(`${GLOBAL}/reality-check/v1/ack`, (c) =>
    world.sessionOf(c.req.header('authorization')) ? c.json({ ok: true }) : c.json({ message: 'no session' }, 401),
  );

  const THRESHOLD = `${REGION}/payments/v1/:universe/:playerId/ack-ny-deposit`;
  app.get(THRESHOLD, (c) => {
    const account = ownAccount(world, c);
    const deposits = world.ledger.entries(account).filter(({ kind }) => kind === 'deposit');
    const total = sum(deposits.map(({ cents }) => cents.cash ?? 0));
    // The total must exceed the threshold: 250,000 cents of cash deposits don't trigger the usual
    // notice, 250,001 do. Deposits without a cash part count as 0.
    const isPassed = total > (THRESHOLDS_CENTS[account.universe] ?? USUAL_THRESHOLD_CENTS);
    return c.json({ required: isPassed && !informed.has(account.playerId) } satisfies z.input<
      typeof DepositThresholdSchema
    >);
  });
  app.post(THRESHOLD, (c) => {
    informed.add(ownAccount(world, c).playerId);
    return c.json({ ok: true });
  });
}
