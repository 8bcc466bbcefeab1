/*
 * Stands in for a bot-control service: it issues random tokens, takes answers to challenges and
 * counts both. One behaviour record decides how those routes answer; a sandbox route changes it,
 * and a world reset restores it together with the counters.
 */
import { randomUUID } from 'node:crypto';
import { z } from 'zod';
import { checkedBody } from '../../controls/checkedBody';
import type { Area } from '../../operator';

const Behaviour = z.strictObject({
  /** False: the app gets no token, and its gateway requests end before they are sent. */
  issuesTokens: z.boolean(),
  /** False: the player's answer to a challenge isn't believed. */
  acceptsAnswers: z.boolean(),
});
const FRIENDLY: z.infer<typeof Behaviour> = { issuesTokens: true, acceptsAnswers: true };

export const area: Area = {
  name: 'bot-control',
  routes(app, operator) {
    // A copy, since the PUT route assigns into this object. Sharing FRIENDLY would change what
    // later resets go back to.
    let behaviour = { ...FRIENDLY };
    let issued = 0;
    let solved = 0;
    operator.on('world.reset', () => {
      behaviour = { ...FRIENDLY };
      issued = 0;
      solved = 0;
    });

    app.post('/bot-control/token', (c) => {
      // A withheld token is still a 200 answer, and it isn't counted.
      if (!behaviour.issuesTokens) return c.json({ token: '' });
      issued += 1;
      return c.json({ token: randomUUID(), expiresInMs: 5 * 60_000 });
    });
    app.post('/bot-control/solve', (c) => {
      if (!behaviour.acceptsAnswers) return c.json({ error: 'not believed' }, 403);
      solved += 1;
      return c.json({ ok: true });
    });

    app.get('/sandbox/bot-control', (c) => c.json({ ...behaviour, issued, solved }));
    app.put('/sandbox/bot-control', async (c) => {
      // Fields left out of the body keep their value.
      Object.assign(behaviour, await checkedBody(c, Behaviour.partial()));
      return c.json(behaviour);
    });
  },
};
