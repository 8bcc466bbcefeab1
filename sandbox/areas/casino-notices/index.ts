/*
 * Pushes casino notices to single players. Finished rounds that call for a tax form and a sandbox
 * route both end in `tell`, which builds the player's topic and emits the push event. Nothing is
 * stored here.
 */
import type { CasinoNotice } from '@varantis/casino-bridge/bridge';
import { z } from 'zod';
import { checkedBody } from '../../controls/checkedBody';
import type { Area } from '../../operator';
import { getsTaxForm } from '../../world/casino/Casino';
import { writeCents } from '../../world/money';
import type { Account } from '../../world/player';

const Text = { username: z.string(), title: z.string(), message: z.string().optional() };
/**
 * The type decides which fields are allowed, and the strict objects refuse others, so a title on a
 * "terminated" notice is an error.
 */
const Notice = z.discriminatedUnion('type', [
  z.strictObject({ type: z.literal('w2g'), ...Text }),
  z.strictObject({ type: z.literal('tracking'), ...Text, bonusConfigurationId: z.string().optional() }),
  z.strictObject({ type: z.literal('terminated'), username: z.string(), bonusInstanceId: z.number() }),
]);

/** What the casino tells a player by push: a tax form for a large win, and the end of promotions. */
export const area: Area = {
  name: 'casino-notices',
  routes(app, operator) {
    const { world } = operator;
    const tell = ({ universe, playerId }: Account, notice: CasinoNotice) => {
      // Takes what follows the last hyphen of the universe: "a-b-nj" would give "sandbox-nj".
      // Without a hyphen the whole name is used.
      const key = `sandbox-${universe.split('-').at(-1)}`;
      operator.emit('push', { topic: `casino-notices/${key}/${playerId}`, value: notice, isPassing: true });
    };

    operator.on('casino.round', (round) => {
      // The casino emits rounds of any size; `getsTaxForm` alone decides which of them lead to a
      // notice.
      if (!getsTaxForm(round)) return;
      tell(round.account, {
        type: 'w2g',
        title: `You Won ${writeCents(round.winCents, round.account)}!`,
        message: `Wins of this size in ${round.game.name} are reported on Form W‑2G. You’ll find yours in your account, under Tax Reportable Winnings.`,
      });
    });

    app.post('/sandbox/casino-notices', async (c) => {
      // The username only finds the account. It is split off so that it isn't sent along in the
      // notice.
      const { username, ...notice } = await checkedBody(c, Notice);
      const account = world.accountByUsername(username);
      if (!account) return c.json({ error: 'nobody has this name' }, 404);
      tell(account, notice);
      return c.json({ ok: true });
    });
  },
};
