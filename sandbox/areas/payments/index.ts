/*
 * Gathers the routes of the payment service under one area and adds three sandbox endpoints of its
 * own. The provider and wallet routes come from the sibling modules and share the operator's
 * world. The endpoints added here read or change a player's entry in world.payments, which the
 * payment routes consult later.
 */
import { z } from 'zod';
import { checkedBody } from '../../controls/checkedBody';
import type { Area } from '../../operator';
import { bankLink } from './bankLink';
import { cardFields } from './cardFields';
import { depositRoutes } from './depositRoutes';
import { hostedCashier } from './hostedCashier';
import { providerPages } from './providerPages';
import { venmo } from './venmo';
import { withdrawalRoutes } from './withdrawalRoutes';

/**
 * Unknown keys are refused, so a misspelt switch fails instead of doing nothing.
 */
const NextSchema = z.strictObject({
  username: z.string(),
  deposit: z.enum(['approved', 'pending', 'declined']).optional(),
  withdrawal: z.enum(['rejected', 'requiresMfa']).optional(),
  refund: z.literal('declined').optional(),
});

const PermissionsSchema = z.strictObject({
  username: z.string(),
  canDeposit: z.boolean().optional(),
  canWithdraw: z.boolean().optional(),
});

/** The payment service with its providers. Switches: README.md. */
export const area: Area = {
  name: 'payments',
  routes(app, operator) {
    const { world } = operator;
    depositRoutes(app, operator);
    withdrawalRoutes(app, operator);
    bankLink(app, operator);
    cardFields(app);
    venmo(app, operator);
    providerPages(app, operator);
    hostedCashier(app, operator);

    app.put('/sandbox/payments/next', async (c) => {
      const { username, ...next } = await checkedBody(c, NextSchema);
      const account = world.accountByUsername(username);
      if (!account) return c.json({ error: `there is no player ${username}` }, 404);
      // Merges into the switches already set: sending only deposit leaves an earlier withdrawal
      // switch in place.
      Object.assign(world.payments.of(account).next, next);
      return c.json({ ok: true });
    });

    app.put('/sandbox/payments/permissions', async (c) => {
      const { username, ...permissions } = await checkedBody(c, PermissionsSchema);
      const account = world.accountByUsername(username);
      if (!account) return c.json({ error: `there is no player ${username}` }, 404);
      // Object.assign returns the wallet itself, so the answer shows both permissions even when
      // the request named one.
      const { canDeposit, canWithdraw } = Object.assign(world.payments.of(account), permissions);
      return c.json({ canDeposit, canWithdraw });
    });

    // Without a username the lookup runs on an empty string, and a name that finds no account gets
    // the 404.
    app.get('/sandbox/payments', (c) => {
      const account = world.accountByUsername(c.req.query('username') ?? '');
      if (!account) return c.json({ error: '"username" names no player' }, 404);
      const { deposits, withdrawals, options } = world.payments.of(account);
      return c.json({ deposits, withdrawals, options });
    });
  },
};
