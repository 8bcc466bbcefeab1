/*
 * Deals with people who have accounts under several global ids: it tells whether an e-mail address
 * or phone number is taken, lists the accounts that match the caller's, and syncs or merges them.
 * Sync and merge first check that the ids sent belong to the caller. A sync only leaves its change
 * on a challenge from the desk, to be applied later, while a merge writes at once.
 */
import type { Hono } from 'hono';
import type { Operator } from '../../operator';
import type { Player } from '../../world/player';
import type { IdentityDesk } from './IdentityDesk';
import { GLOBAL } from './paths';

/**
 * Formats must not matter in a comparison: "+1 (601) 555-0199" and "601-555-0199" both give
 * "6015550199".
 */
const last = (phone: string) => phone.replace(/\D/g, '').slice(-10);

/** A player speaks for themselves and for those who are taken for the same person. */
function areOwn({ globalId, identity }: Player, globalIds: string[]): boolean {
  // Merged ids stay the player's own, so a merge can be sent again after it has emptied the
  // matches. An empty list of ids passes too.
  const own = [globalId, ...(identity?.matches ?? []), ...(identity?.merged ?? [])];
  return globalIds.every((id) => own.includes(id));
}

const NOT_OWN = { message: 'not a global id of this person' };

export function globalAccountRoutes(app: Hono, operator: Operator, desk: IdentityDesk): void {
  const { world } = operator;
  const accounts = `${GLOBAL}/global-accounts`;
  const universesOf = (player: Player) => world.accountsOf(player).map(({ universe }) => universe);

  app.get(`${accounts}/identifier-uniqueness`, (c) => {
    const { email, phone } = c.req.query();
    // An absent or empty parameter matches nobody, so a call with neither answers true.
    const isTaken = world.players.some(
      ({ profile }) =>
        (email && profile.email === email.toLowerCase()) || (phone && profile.mobileNumber === last(phone)),
    );
    return c.json(!isTaken);
  });

  app.get(`${accounts}/account/match`, (c) => {
    const own = world.sessionOf(c.req.header('authorization'))?.player;
    if (!own) return c.json({ message: 'no session' }, 401);
    // An id that finds no player turns into an empty list, which flatMap drops.
    const others = (own.identity?.matches ?? []).flatMap((id) => world.playerByGlobalId(id) ?? []);
    const { email, mobileNumber: phone } = own.profile;
    // Null in mismatchingFields means that the field agrees with the caller's; otherwise it holds
    // the other account's value.
    return c.json({
      matchTarget: { globalId: own.globalId, universes: universesOf(own), email, phone },
      targetMatches: others.map((other) => ({
        globalId: other.globalId,
        universes: universesOf(other),
        mismatchingFields: {
          email: other.profile.email === email ? null : other.profile.email,
          phone: other.profile.mobileNumber === phone ? null : other.profile.mobileNumber,
        },
      })),
    });
  });

  app.patch(`${accounts}/account/profile/sync`, async (c) => {
    const own = world.sessionOf(c.req.header('authorization'))?.player;
    if (!own) return c.json({ message: 'no session' }, 401);
    const { patch, globalIds = [] } = await c.req.json<{
      patch: { email?: string; phone?: string };
      globalIds?: string[];
    }>();
    if (!areOwn(own, globalIds)) return c.json(NOT_OWN, 400);
    const challenge = desk.challenge(own.username);
    if (!challenge) return c.json({ message: 'too many codes' }, 429);
    // Nothing changes before this runs. The contact data goes to the players listed in globalIds,
    // the new user name to the caller alone.
    challenge.apply = () => {
      for (const player of globalIds.flatMap((id) => world.playerByGlobalId(id) ?? [])) {
        if (patch.email) player.profile.email = patch.email;
        if (patch.phone) player.profile.mobileNumber = last(patch.phone);
      }
      if (patch.email) own.username = patch.email.toLowerCase();
    };
    return c.json({ success: false, mfaChallenge: { id: challenge.id, scope: 'profile-update' } });
  });

  app.post(`${accounts}/account/profile/merge`, async (c) => {
    const own = world.sessionOf(c.req.header('authorization'))?.player;
    if (!own) return c.json({ message: 'no session' }, 401);
    const { globalIds = [] } = await c.req.json<{ globalIds?: string[] }>();
    if (!areOwn(own, globalIds)) return c.json(NOT_OWN, 400);
    // The caller is the winner and is not merged into itself: for caller A, [A, B] leaves [B].
    const mergedGlobalIds = globalIds.filter((id) => id !== own.globalId);
    const merged = [...(own.identity?.merged ?? []), ...mergedGlobalIds];
    own.identity = { ...own.identity, matches: [], merged, mergeNotify: false };
    return c.json({ winnerGlobalId: own.globalId, mergedGlobalIds });
  });
}
