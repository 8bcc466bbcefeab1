import type { Context } from 'hono';
import { HTTPException } from 'hono/http-exception';
import type { Account } from '../../world/player';
import type { World } from '../../world/world';

/** Only the player's own session may ask, and only about the account that it is for. */
export function ownAccount(world: World, c: Context): Account {
  const account = world.sessionOf(c.req.header('authorization'))?.account;
  const { universe, playerId } = c.req.param();
  if (account && account.playerId === playerId && account.universe === universe) return account;
  throw new HTTPException(401, { res: Response.json({ message: 'no session' }, { status: 401 }) });
}
