import type { Context } from 'hono';
import { HTTPException } from 'hono/http-exception';
import { currencyOf } from '../../world/money';
import type { Account } from '../../world/player';
import type { PlayerSession, World } from '../../world/world';
import { deskOf } from '../identity/IdentityDesk';
import { REGION } from '../identity/paths';
import { playersBy } from '../identity/playersBy';

export const PAYMENTS = `${REGION}/payments/v2/:universe/:playerId`;

/** How the service says no. */
export const refusal = (status: number, code: string, message: string, title?: string): Response =>
  Response.json({ code, message, title }, { status });

/** A wallet holds the money of its place, and takes no other. */
export const refuseCurrency = (account: Account, { currency }: { currency: string }): Response | undefined =>
  currency === currencyOf(account) ? undefined : refusal(400, 'wrong-currency', `This account holds no ${currency}.`);

/** Only the player's own session may ask, and only about the account that it is for. */
export function ownSession(world: World, c: Context): PlayerSession {
  const session = world.sessionOf(c.req.header('authorization'));
  const { playerId, universe } = c.req.param();
  if (session && session.account.playerId === playerId && session.account.universe === universe) return session;
  throw new HTTPException(401, { res: refusal(401, 'no-session', 'Please log in again.') });
}

export const ownAccount = (world: World, c: Context): Account => ownSession(world, c).account;

/** Whether the player has entered a code. One that was asked for anew belongs to their phone number. */
export function isVerified(world: World, { player }: Account, mfaId: string | undefined): boolean {
  const challenge = deskOf(world).find(mfaId);
  return Boolean(challenge?.passed && playersBy(world, challenge.owner).includes(player));
}
