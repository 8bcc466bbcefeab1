/*
 * Tells and changes the record of the signed-in player, and tells the balance of the wallet. Each
 * route first goes through ownAccount, and both edits end by building the full record anew with
 * detailsOf. A PATCH can take several rounds: while proofs are lacking it changes nothing and
 * answers with a challenge, and the client sends the patch again with the mfaProof it earned.
 * Edits go straight into the player object that the session's account refers to.
 */
import type { Context, Hono } from 'hono';
import type { Operator } from '../../operator';
import { HOUR_MS, isoTime } from '../../world/clock';
import { currencyOf } from '../../world/money';
import type { Account, Player } from '../../world/player';
import type { World } from '../../world/world';
import type { IdentityDesk } from './IdentityDesk';
import { REGION } from './paths';

interface Patch {
  email?: string;
  phone?: string;
  name?: Partial<Player['profile']>;
  address?: Partial<Player['profile']>;
}

/** The record as the players service tells it. */
function detailsOf(world: World, { player, playerId, universe }: Account) {
  const { profile, identity = {}, status, limitsAcknowledgedAt: acknowledgedAt } = player;
  // Keys after the spread win over the profile's own, which is how a countryCallCode of 1 becomes
  // "+1". `id` is the playerId of this one account, while `username` carries the globalId and not
  // the name used to sign in. If limitsAcknowledgedAt is undefined, the time told is 24 hours ago;
  // other values go out as they are.
  return {
    ...profile,
    countryCallCode: `+${profile.countryCallCode}`,
    id: playerId,
    username: player.globalId,
    oddsFormat: 'american',
    selectedLanguage: 'en-US',
    timezone: 'America/Chicago',
    emailCommunication: false,
    status: status === 'closed' ? 'CLOSED' : 'ACTIVE',
    permissions: { granted: player.permissions },
    isTestAccount: false,
    acceptedLatestTerms: identity.acceptedLatestTerms ?? true,
    ...(universe === 'bq-ca-on' && { universeFields: { OntarioFields: identity.employment ?? {} } }),
    // Left out for players who are never asked.
    ...(identity.demographics && { gender: null, ethnicity: null, ...identity.demographics }),
    multiverse: world.accountsOf(player).map((account) => ({ universe: account.universe, playerId: account.playerId })),
    mergeNotify: identity.mergeNotify ?? false,
    rgAcknowledgementDatetime:
      acknowledgedAt === undefined ? isoTime(world.clock.now() - 24 * HOUR_MS) : acknowledgedAt,
  };
}

/**
 * Compares the patch under the profile's field names, with the phone cut to its last ten digits:
 * "+1 (202) 555-0143" is compared as "2025550143". An empty patch returns false, because `every`
 * alone would call it unchanged.
 */
function changesNothing({ profile }: Player, { email, phone, name, address }: Patch): boolean {
  const fields = Object.entries({
    ...name,
    ...address,
    ...(email && { email }),
    ...(phone && { mobileNumber: phone.replace(/\D/g, '').slice(-10) }),
  });
  return fields.length > 0 && fields.every(([key, value]) => profile[key as keyof typeof profile] === value);
}

export function playerRoutes(app: Hono, operator: Operator, desk: IdentityDesk): void {
  const { world } = operator;

  /** Only the player's own session may ask, and only under the state of its account. */
  function ownAccount(c: Context): Account | undefined {
    const account = world.sessionOf(c.req.header('authorization'))?.account;
    const { playerId, universe } = c.req.param();
    // A foreign account gives undefined just as a missing session does, so callers answer 401 to
    // both.
    return account?.playerId === playerId && account?.universe === universe ? account : undefined;
  }

  app.get(`${REGION}/players/v1/:universe/:playerId`, (c) => {
    const account = ownAccount(c);
    return account ? c.json(detailsOf(world, account)) : c.json({ message: 'no session' }, 401);
  });

  app.put(`${REGION}/players/v1/:universe/:playerId/profile`, async (c) => {
    const account = ownAccount(c);
    if (!account) return c.json({ message: 'no session' }, 401);
    const { player } = account;
    const body = await c.req.json<Record<string, unknown>>();
    const { gender, ethnicity } = body;
    // Begins with the old identity so that whatever the body doesn't mention survives. mergeNotify
    // is tested by type, so false is stored too, whereas the terms can only be accepted here and
    // not withdrawn.
    player.identity = {
      ...player.identity,
      ...((typeof gender === 'string' || typeof ethnicity === 'string') && {
        demographics: { ...player.identity?.demographics, ...(body as Record<'gender' | 'ethnicity', string>) },
      }),
      ...(typeof body.mergeNotify === 'boolean' && { mergeNotify: body.mergeNotify }),
      ...(body.termsAndConditionsConfirmationDatetime ? { acceptedLatestTerms: true } : {}),
    };
    return c.json(detailsOf(world, account));
  });

  app.patch(`${REGION}/players/v1/:universe/:playerId/profile`, async (c) => {
    const account = ownAccount(c);
    if (!account) return c.json({ message: 'no session' }, 401);
    const { player } = account;
    const { patch: sent = {}, mfaProof } = await c.req.json<{ patch?: Patch; mfaProof?: string }>();
    // An address replaces the old one as a whole: without an apartment there is none any more.
    const patch: Patch = { ...sent, ...(sent.address && { address: { houseNumber: '', ...sent.address } }) };
    // Comes before the proof check, so a patch without effect costs the player no code.
    if (changesNothing(player, patch)) return c.json({ message: 'no change to apply' }, 422);
    const leg = desk.legOf(mfaProof);
    const isNewContact = Boolean(patch.email ?? patch.phone);
    // A new e-mail address or phone number needs `profileProofs` legs, a name or address one. With
    // profileProofs at 2, leg 0 gets a challenge for leg 1 with the scope profile-update, leg 1
    // gets one for leg 2 with ownership-verification, and leg 2 goes through.
    if (leg < (isNewContact ? desk.rules.profileProofs : 1)) {
      const challenge = desk.challenge(player.username, leg + 1);
      if (!challenge) return c.json({ code: 'self-service-update-limit-reached' }, 403);
      const scope = leg === 0 ? 'profile-update' : 'ownership-verification';
      return c.json({ mfaChallenge: { id: challenge.id, scope, issuedAt: isoTime(world.clock.now()) } });
    }
    // Must run while the username is still the one under which the challenges were made; a new
    // e-mail address replaces it below.
    desk.settle(mfaProof, player.username);
    Object.assign(player.profile, patch.name, patch.address);
    if (patch.phone) player.profile.mobileNumber = patch.phone.replace(/\D/g, '').slice(-10);
    if (patch.email) {
      player.profile.email = patch.email;
      // Lower case because playersBy lowers the contact before it compares it with the username.
      player.username = patch.email.toLowerCase();
    }
    return c.json(detailsOf(world, account));
  });

  app.get(`${REGION}/wallets/v2/:universe/:playerId/balance`, (c) => {
    const account = ownAccount(c);
    if (!account) return c.json({ message: 'no session' }, 401);
    // With cash 5000, heldCash 2000 and casinoCommitted 1000, the answer is cashBalance 7000,
    // playableBalance 6000 and a net of 5000 available.
    const { cash, heldCash, casinoCommitted } = world.ledger.balanceCents(account);
    return c.json({
      cashBalance: cash + heldCash,
      currency: currencyOf(account),
      // With the deposits that a casino bonus has bound, which can't be withdrawn.
      playableBalance: cash + casinoCommitted,
      availableBalance: { net: cash, unavailable: heldCash },
    });
  });
}
