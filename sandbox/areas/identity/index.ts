import { z } from 'zod';
import { checkedBody } from '../../controls/checkedBody';
import type { Area } from '../../operator';
import { globalAccountRoutes } from './globalAccountRoutes';
import { closureRoutes } from './closureRoutes';
import { CodeRules, deskOf, LoginOutcome } from './IdentityDesk';
import { kycRoutes } from './kycRoutes';
import { loginRoutes } from './loginRoutes';
import { mfaRoutes } from './mfaRoutes';
import { passkeyRoutes } from './passkeyRoutes';
import { playerRoutes } from './playerRoutes';
import { recoveryRoutes } from './recoveryRoutes';
import { Ending, endSession } from './sessions';
import { signupRoutes } from './signupRoutes';

const OutcomeOf = z.strictObject({ username: z.string(), outcome: LoginOutcome.optional() });
const EndingOf = Ending.extend({ username: z.string() });

/**
 * Login, sign-up, session, codes, passkeys, the player's record and the wallet's balance.
 *
 * Switches: PUT /sandbox/identity/outcomes {username, outcome} decides how a player's logins end
 * (no outcome: as the record says); POST /sandbox/identity/end {username, name, underlyingReason}
 * ends the player's sessions as the platform would; PUT /sandbox/identity/codes changes any of the
 * code rules (see README.md).
 */
export const area: Area = {
  name: 'identity',
  routes(app, operator) {
    const desk = deskOf(operator.world);
    operator.on('world.reset', () => desk.reset());

    // The fixed paths first: the player's record answers any last segment.
    loginRoutes(app, operator, desk);
    mfaRoutes(app, operator, desk);
    recoveryRoutes(app, operator, desk);
    signupRoutes(app, operator, desk);
    passkeyRoutes(app, operator, desk);
    globalAccountRoutes(app, operator, desk);
    closureRoutes(app, operator);
    kycRoutes(app, operator, desk);
    playerRoutes(app, operator, desk);

    app.put('/sandbox/identity/outcomes', async (c) => {
      const { username, outcome } = await checkedBody(c, OutcomeOf);
      if (outcome) desk.outcomes.set(username, outcome);
      else desk.outcomes.delete(username);
      return c.json({ ok: true });
    });

    app.put('/sandbox/identity/codes', async (c) => {
      desk.rules = { ...desk.rules, ...(await checkedBody(c, CodeRules.partial())) };
      return c.json(desk.rules);
    });

    app.post('/sandbox/identity/end', async (c) => {
      const { username, ...ending } = await checkedBody(c, EndingOf);
      const sessions = [...operator.world.sessions.values()].filter(({ player }) => player.username === username);
      for (const session of sessions) endSession(operator, session, ending);
      return c.json({ ended: sessions.length });
    });
  },
};
