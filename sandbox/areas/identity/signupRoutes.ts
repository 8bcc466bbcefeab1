/*
 * Signs up new players and keeps their e-mail preferences. A sign-up passes the field rules, the
 * checks for an existing account, the refused names and the code, in that order; only then is the
 * player added, the profile filled in and an account with a session opened. As the code comes
 * last, a record refused earlier spends no challenge. The preferences are stored apart from the
 * player, in a map that is emptied when the world is reset.
 */
import type { EmailPreferencesSchema } from '@varantis/account-flow/emailPreferences';
import type { KycStatus } from '@varantis/core-kyc/store';
import type { SignUpResponseSchema } from '@varantis/registration/signUp';
import { randomUUID } from 'node:crypto';
import type { Context, Hono } from 'hono';
import type { z } from 'zod';
import type { Operator } from '../../operator';
import { isoTime } from '../../world/clock';
import { stateIn } from '../../world/homes';
import { lookUpPhone } from '../../world/phoneOwners';
import type { Player } from '../../world/player';
import type { IdentityDesk } from './IdentityDesk';
import { GLOBAL } from './paths';
import { openSession } from './sessions';

/** Fields that the platform refuses, by the names under which it reports them. */
const RULES: Record<string, RegExp> = {
  email: /^[^@\s]+@[^@\s]+\.[^@\s]+$/,
  firstName: /^[\p{L} '’.-]+$/u,
  lastName: /^[\p{L} '’.-]+$/u,
  mobileNumber: /^\D*(1\D*)?(\d\D*){10}$/,
  zipCode: /^(\d{5}|[A-Z]\d[A-Z][ -]?\d[A-Z]\d)$/i,
  dateOfBirth: /^\d{4}-\d\d-\d\d$/,
};

type SignUp = Record<string, string | undefined>;

/**
 * In years, and the same for every universe.
 */
const LEGAL_AGE = 21;

/** Last names with which the platform refuses anyone. */
const REFUSED: Partial<Record<string, string>> = { Prohibited: 'prohibited', Suspended: 'suspended' };
/** The last four digits of somebody who has an account. */
const KNOWN_NATIONAL_ID = '0000';

/**
 * Moves the birth date on by the legal age and compares it as text, which works because both sides
 * are year-month-day with fixed widths. Born 2004-05-10 gives 2025-05-10: on 2025-05-09 that is
 * greater, so too young, and on the birthday itself it is equal, so old enough. Born on 29
 * February, one comes of age on 1 March of a common year. A missing date counts as not too young.
 */
function isTooYoung(dateOfBirth = '', today: string): boolean {
  const comesOfAge = `${Number(dateOfBirth.slice(0, 4)) + LEGAL_AGE}${dateOfBirth.slice(4)}`;
  return dateOfBirth !== '' && comesOfAge > today.slice(0, 10);
}

/** Whoever their phone company vouches for is verified at once. The others have to prove who they are, in Washington in person. */
function kycStatusOfNewcomer(record: SignUp, universe: string): KycStatus {
  const state = stateIn(universe);
  // Decided before the phone lookup, so a matching phone number makes no difference for these
  // newcomers.
  if (record.country === 'CA' || ['pa', 'mo'].includes(state)) return 'awaiting-docs';
  const found = lookUpPhone(record.mobileNumber ?? '', state);
  // All three must hold: a complete find, the same last name to the letter and the same last four
  // digits. A difference in upper and lower case is enough to miss approval.
  const isKnown =
    found.kind === 'complete' &&
    found.owner.lastName === record.lastName &&
    found.owner.last4 === record.personNationalID;
  if (isKnown) return 'approved';
  return state === 'wa-ov' ? 'tethered' : 'awaiting-ssn';
}

export function signupRoutes(app: Hono, operator: Operator, desk: IdentityDesk): void {
  const { world } = operator;

  for (const path of ['signup', 'signup-register']) {
    app.post(`${GLOBAL}/identity/v2/${path}`, async (c) => {
      // The record travels as plain text.
      const record = JSON.parse((await c.req.text()) || '{}') as SignUp;
      const { email = '', password, universe = 'bq-ms' } = record;
      // Only the e-mail address is required; other fields are judged when they are present. The
      // keys of RULES are both the record's field names and the names reported back, so renaming
      // one changes the answer.
      const wrong = Object.keys(RULES).filter((name) => {
        const value = record[name];
        return name === 'email' ? !RULES.email!.test(email) : value !== undefined && !RULES[name]!.test(value);
      });
      // The age is reckoned only from a well-formed date, since isTooYoung cuts at fixed
      // positions. This also keeps dateOfBirth from being listed twice.
      if (!wrong.includes('dateOfBirth') && isTooYoung(record.dateOfBirth, isoTime(world.clock.now()))) {
        wrong.push('dateOfBirth');
      }
      if (wrong.length > 0) return c.json({ details: { errors: wrong.map((field) => ({ field })) } }, 400);
      if (world.playerByUsername(email)) {
        return c.json({ __type: 'PlayerAlreadyExists', details: { errors: ['email'] } }, 409);
      }
      if (record.personNationalID === KNOWN_NATIONAL_ID) {
        return c.json({ __type: 'PlayerAlreadyExists', details: { errors: ['personNationalID'] } }, 409);
      }
      const underlyingReason = REFUSED[record.lastName ?? ''];
      if (underlyingReason) return c.json({ __type: 'PlayerNotAllowed', details: { underlyingReason } }, 403);

      const mfaId = c.req.header('Mfa-Id');
      // A code is due if the rules ask for one, but also whenever the client names a challenge:
      // even with signupNeedsCode off, an `Mfa-Id` that can't be spent leads to a new challenge.
      if ((desk.rules.signupNeedsCode || mfaId) && !desk.spend(mfaId)) {
        const challenge = desk.challenge(record.mobileNumber ?? email);
        if (!challenge) return c.json({ __type: 'TooManyCodes' }, 429);
        return c.json({ ActionRequiresMfa: { mfaId: challenge.id, channel: 'sms' } }, 403);
      }

      const player = world.addPlayer(
        {
          username: email.trim().toLowerCase(),
          about: 'signed up by themselves',
          status: 'new',
          identity: { kycStatus: kycStatusOfNewcomer(record, universe) },
          ...(password && { password }),
          openingCashCents: 0,
        },
        universe,
      );
      // Each field is laid over the profile only if it was sent and isn't empty, so the others
      // keep what addPlayer gave them. The phone number is cut to its last ten digits, the form in
      // which playersBy looks for it. A sent street clears the house number, which would otherwise
      // stay beside a street it doesn't belong to.
      Object.assign(player.profile, {
        ...(record.firstName && { firstName: record.firstName }),
        ...(record.middleName && { middleName: record.middleName }),
        ...(record.lastName && { lastName: record.lastName }),
        ...(record.dateOfBirth && { dateOfBirth: record.dateOfBirth }),
        ...(record.mobileNumber && { mobileNumber: record.mobileNumber.replace(/\D/g, '').slice(-10) }),
        ...(record.streetLine1 && { street: record.streetLine1, houseNumber: '' }),
        ...(record.city && { city: record.city }),
        ...(record.state && { state: record.state }),
        ...(record.zipCode && { postCode: record.zipCode }),
        ...(record.country === 'CA' && { country: 'CA', currency: 'CAD' }),
      });
      // The account has to exist first, because the session's token carries its ids; the referral
      // below needs it too.
      const { id, token, account, startedAt } = openSession(operator, world.openAccount(player, universe));
      if (record.alternateReference) world.referrals.join(record.alternateReference, account);
      return c.json({
        player: {
          playerId: account.playerId,
          globalId: player.globalId,
          session: {
            id,
            accountId: account.playerId,
            externalAccessToken: token,
            startsAt: isoTime(startedAt),
          },
        },
        identity: { idToken: `id-${player.globalId}`, deviceFootprint: randomUUID() },
      } satisfies z.input<typeof SignUpResponseSchema>);
    });
  }

  emailPreferenceRoutes(app, operator);
}

/** Which mails a player gets. */
function emailPreferenceRoutes(app: Hono, operator: Operator): void {
  const { world } = operator;
  // Keyed by the player object itself, not by an id, so an entry is found only through that same
  // object.
  const kept = new Map<Player, z.input<typeof EmailPreferencesSchema>>();
  operator.on('world.reset', () => kept.clear());

  function ownPlayer(c: Context): Player | undefined {
    const account = world.sessionOf(c.req.header('authorization'))?.account;
    const { universe, playerId } = c.req.param();
    // Both parts of the path must match the session's account, so a player with accounts in
    // several universes reaches this only under the one signed in to.
    return account?.playerId === playerId && account?.universe === universe ? account?.player : undefined;
  }
  const preferencesOf = (player: Player) =>
    kept.get(player) ?? { emailMarketingActivated: false, emailLoginActivated: true, hasOptedOutAllMarketing: false };

  const path = `${GLOBAL}/email-api/v1/email-accounts/universe/:universe/player-id/:playerId`;
  app.get(path, (c) => {
    const player = ownPlayer(c);
    return player ? c.json(preferencesOf(player)) : c.json({ message: 'no session' }, 401);
  });
  app.patch(path, async (c) => {
    const player = ownPlayer(c);
    if (!player) return c.json({ message: 'no session' }, 401);
    // Later spreads win: the defaults or stored values first, then the body. A first patch of only
    // `hasOptedOutAllMarketing: true` therefore stores the two other defaults along with it.
    kept.set(player, { ...preferencesOf(player), ...(await c.req.json<object>()) });
    return c.json(preferencesOf(player));
  });
}
