/*
 * Mounts the HTTP endpoints through which a player reads, changes and confirms limits on deposits,
 * wagers, losses and login time. Handlers that concern one player resolve the account with
 * ownAccount, parse a body with checkedBody if the route takes one, and pass the work to the
 * shared world.limits, so no limit state lives here. Reads shape the same records either as a list
 * (setLimits) or as an object keyed by period (walletLimits), while writes funnel through change.
 * A change that waits for the player's word is listed from limits.toConfirm and settled by
 * limits.answer.
 */
import type * as Wire from '@varantis/responsible-gaming/limits';
import type * as Asked from '@varantis/responsible-gaming/reaffirmation';
import type { Context, Hono } from 'hono';
import { z } from 'zod';
import { checkedBody } from '../../controls/checkedBody';
import type { Operator } from '../../operator';
import { isoTime } from '../../world/clock';
import type { Limit, LimitKind, LimitPeriod } from '../../world/limits/Limits';
import type { Account } from '../../world/player';
import { REGION } from '../identity/paths';
import { ownAccount } from './ownAccount';

/**
 * Amounts are in cents, so the smallest daily choice of 5000 stands for 50.00.
 */
const AMOUNTS = {
  daily: [5000, 10_000, 25_000, 50_000, 100_000, 1_000_000],
  weekly: [10_000, 25_000, 50_000, 100_000, 250_000, 5_000_000],
  monthly: [25_000, 50_000, 100_000, 250_000, 500_000, 10_000_000],
};
/**
 * The limit on a single wager is offered as a range, 1.00 to 5000.00 in cents, where the calendar
 * periods offer fixed steps.
 */
const WAGER_AMOUNTS = { ...AMOUNTS, perwager: { min: 100, max: 500_000 } };

/**
 * Takes 5000 and "5000" alike, the digits being turned into a number. Null and a missing value
 * pass too, and change later treats the two as the same.
 */
const Value = z.union([z.int(), z.string().regex(/^\d+$/).transform(Number)]).nullish();
const Calendar = z.enum(['daily', 'weekly', 'monthly']);
const Wager = z.enum(['daily', 'weekly', 'monthly', 'perwager']);

const DepositChange = z.array(z.object({ name: Calendar, value: Value, type: z.literal('player') }));
const WagerChange = z.array(z.object({ name: Wager, value: Value }));
/**
 * The records are partial so that a request may name just the periods it changes; a plain record
 * over an enum would demand every key.
 */
const WalletChange = z.object({
  wagering: z.partialRecord(Wager, z.object({ value: Value })),
  loss: z.partialRecord(Calendar, z.object({ value: Value })),
});
/**
 * The value is in hours and must lie from 1 to 23. Because nullable wraps the coercion, null stays
 * null; coerced first, it would become 0 and fail the minimum.
 */
const LoginChange = z.object({
  allLimits: z.array(
    z.object({ period: z.literal('daily'), value: z.coerce.number().int().min(1).max(23).nullable() }),
  ),
});
const DepositAnswer = z.array(z.object({ period: Calendar, action: z.enum(['Accept', 'Reject']) }));

const DONE = { ok: true };

/** Limits of deposits, stakes, losses and time, and the player's word on looser ones. */
export function limitRoutes(app: Hono, { world }: Operator): void {
  const { limits } = world;

  // An absent limit is handed back as it came, so a period without an active or pending value
  // doesn't fail on reading its dates.
  const setting = (change: Limit['active'] | Limit['pending']) =>
    change && {
      value: change.value,
      createdAt: isoTime(change.createdAt),
      effectiveAt: isoTime(change.effectiveAt),
    };
  const interval = (account: Account, period: LimitPeriod) => ({
    end: isoTime(limits.intervalOf(account, period).endsAt),
  });
  const setLimits = (account: Account, kind: LimitKind) =>
    limits.of(account, kind).map(({ period, active, pending }) => ({
      name: period,
      type: 'player',
      activeLimit: setting(active),
      pendingLimit: setting(pending),
      currentInterval: interval(account, period),
    }));
  // Spreads the active limit's fields straight into the period's entry instead of nesting them. A
  // period with no active limit still gets currentInterval and pendingLimit, because spreading
  // undefined adds nothing.
  const walletLimits = (account: Account, kind: LimitKind) =>
    Object.fromEntries(
      limits
        .of(account, kind)
        .map(({ period, active, pending }) => [
          period,
          { ...setting(active), currentInterval: interval(account, period), pendingLimit: setting(pending) },
        ]),
    );
  // Touches just the periods present in values, so omitted ones keep their limit. The cast to
  // LimitPeriod holds because callers pass keys that a schema has already matched against its
  // enum; a new caller must do the same. A missing value becomes null before it reaches
  // limits.change.
  const change = (account: Account, kind: LimitKind, values: { [period: string]: { value?: number | null } }) => {
    for (const [period, { value }] of Object.entries(values)) {
      limits.change(account, kind, period as LimitPeriod, value ?? null);
    }
  };
  // The account's history covers all kinds together, so callers name the ones they want, and type
  // tells them apart in the answer: the wallet route asks for wager and loss at once.
  const historyOf = (c: Context, ...kinds: LimitKind[]) =>
    limits
      .historyOf(ownAccount(world, c))
      .filter(({ kind }) => kinds.includes(kind))
      .map(({ kind, period, value, at }) => ({ createdAt: isoTime(at), period, value, type: kind }));

  const DEPOSITS = `${REGION}/payments/v1/:universe/:playerId/deposit-limits`;
  app.get(`${REGION}/payments/v2/:universe/deposit-limit-options`, (c) =>
    c.json(AMOUNTS satisfies Wire.DepositLimitOptions),
  );
  app.get(DEPOSITS, (c) =>
    c.json(
      setLimits(ownAccount(world, c), 'deposit').map((limit) => ({ limit })) satisfies z.input<
        typeof Wire.DepositLimitsSchema
      >,
    ),
  );
  app.post(DEPOSITS, async (c) => {
    const account = ownAccount(world, c);
    // The whole body is parsed before the loop starts. Entries are then applied in the order sent,
    // so if a period occurs twice, the later entry is applied last.
    for (const { name, value } of await checkedBody(c, DepositChange))
      change(account, 'deposit', { [name]: { value } });
    return c.json(DONE);
  });
  app.get(`${REGION}/payments/v2/:universe/:playerId/deposit-limits/history`, (c) => c.json(historyOf(c, 'deposit')));
  app.get(`${DEPOSITS}/pending-reaffirmation`, (c) => {
    const waiting = limits.toConfirm(ownAccount(world, c), 'deposit');
    const pending = waiting.map((limit) => ({
      period: limit.period,
      value: limit.pending.value,
      effectiveAt: isoTime(limit.pending.effectiveAt),
    }));
    return c.json({ pending } satisfies z.input<typeof Asked.PendingDepositLimitsSchema>);
  });
  app.post(`${DEPOSITS}/reaffirm`, async (c) => {
    const account = ownAccount(world, c);
    // Each period carries its own action here, so they are answered one by one; one request can
    // accept the daily change and reject the weekly one.
    for (const { period, action } of await checkedBody(c, DepositAnswer)) {
      limits.answer(account, 'deposit', action === 'Accept', [period]);
    }
    return c.json(DONE);
  });

  const WALLET = `${REGION}/wallet-limits`;
  app.get(`${REGION}/wallets/v2/:universe/wagering-limit-options`, (c) =>
    c.json(WAGER_AMOUNTS satisfies Wire.WagerLimitOptions),
  );
  app.get(`${WALLET}/1/:universe/options`, (c) =>
    c.json({ wagering: WAGER_AMOUNTS, loss: AMOUNTS } satisfies Wire.WalletLimitOptions),
  );
  // Version 1 of the wallet route answers with the wager limits alone, keyed by period at the top
  // level. Version 2 below nests wagers and losses under their own names.
  app.get(`${WALLET}/1/:universe/:playerId`, (c) =>
    c.json(walletLimits(ownAccount(world, c), 'wager') satisfies Partial<z.input<typeof Wire.WagerLimitsSchema>>),
  );
  app.post(`${WALLET}/1/:universe/:playerId`, async (c) => {
    const account = ownAccount(world, c);
    for (const { name, value } of await checkedBody(c, WagerChange)) change(account, 'wager', { [name]: { value } });
    return c.json(DONE);
  });
  app.get(`${WALLET}/2/:universe/:playerId`, (c) => {
    const account = ownAccount(world, c);
    return c.json({
      wagering: walletLimits(account, 'wager'),
      loss: walletLimits(account, 'loss'),
    } satisfies z.input<typeof Wire.WalletLimitsSchema>);
  });
  app.post(`${WALLET}/2/:universe/:playerId`, async (c) => {
    const account = ownAccount(world, c);
    // Both groups are parsed together, before the wager changes are applied, so a malformed loss
    // entry can't leave the request half done.
    const { wagering, loss } = await checkedBody(c, WalletChange);
    change(account, 'wager', wagering);
    change(account, 'loss', loss);
    return c.json(DONE);
  });
  app.get(`${WALLET}/1/:universe/:playerId/history`, (c) => c.json(historyOf(c, 'wager', 'loss')));
  app.get(`${WALLET}/1/:universe/:playerId/confirmation`, (c) => {
    const waiting = limits.toConfirm(ownAccount(world, c), 'wager');
    // A pending value of null is turned into undefined, which JSON leaves out, so that entry
    // carries effectiveAt without newValue.
    return c.json(
      Object.fromEntries(
        waiting.map(({ period, pending }) => [
          period,
          { newValue: pending.value ?? undefined, effectiveAt: isoTime(pending.effectiveAt) },
        ]),
      ) satisfies z.input<typeof Asked.PendingWagerLimitsSchema>,
    );
  });
  // One answer in the path covers all periods in the body. The pattern admits just the two words,
  // so whatever isn't "accept" must be "reject".
  app.patch(`${WALLET}/1/:universe/:playerId/confirmation/:answer{accept|reject}`, async (c) => {
    const periods = await checkedBody(c, z.array(Wager));
    limits.answer(ownAccount(world, c), 'wager', c.req.param('answer') === 'accept', periods);
    return c.json(DONE);
  });

  const LOGIN = `${REGION}/v2/session-limits/:universe/customer/account-settings/:playerId`;
  app.get(`${LOGIN}/login-limits`, (c) =>
    c.json({ limits: setLimits(ownAccount(world, c), 'time') } satisfies z.input<typeof Wire.LoginLimitsSchema>),
  );
  app.put(`${LOGIN}/login-limits`, async (c) => {
    const account = ownAccount(world, c);
    const { allLimits } = await checkedBody(c, LoginChange);
    for (const { period, value } of allLimits) change(account, 'time', { [period]: { value } });
    return c.json(DONE);
  });
  app.get(`${LOGIN}/login-limits-history`, (c) => c.json(historyOf(c, 'time')));
  app.get(`${LOGIN}/login-limits/waiting-for-approval`, (c) => {
    const waiting = limits.toConfirm(ownAccount(world, c), 'time');
    return c.json({
      limits: waiting.map(({ pending }) => ({ type: 'player', pendingLimit: setting(pending) })),
    } satisfies z.input<typeof Asked.PendingSessionLimitsSchema>);
  });
  app.patch(`${LOGIN}/login-limits/approve-pending-limit`, async (c) => {
    const { approved } = await checkedBody(c, z.object({ approved: z.boolean() }));
    // Time limits are set by the day alone, as LoginChange demands, so the answer needs no period
    // from the request.
    limits.answer(ownAccount(world, c), 'time', approved, ['daily']);
    return c.json(DONE);
  });
}
