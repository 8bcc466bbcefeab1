/*
 * Takes what players hand in to prove who they are, passes it to the checks in
 * world/identityChecks and answers with the status that results. The service's posts go through
 * serve, which finds the player, turns restricted accounts away and supplies the usual answer.
 * Changed details that include a phone number wait on a challenge from the desk. Decisions arrive
 * as events and are pushed to the player's accounts. A dormancy query and a switch for tests
 * complete the routes.
 */
import type { KycStatus } from '@varantis/core-kyc/store';
import type { KycResponseSchema, ReattestationResponseSchema } from '@varantis/identity/kyc';
import type { Context, Hono } from 'hono';
import { z } from 'zod';
import { checkedBody } from '../../controls/checkedBody';
import type { Operator } from '../../operator';
import { isoTime } from '../../world/clock';
import {
  checkAnswers,
  checkDevice,
  checkNationalId,
  confirmDetails,
  decide,
  documentRequestsOf,
  reviewDocuments,
  startQuiz,
} from '../../world/identityChecks';
import type { Player } from '../../world/player';
import { kycStatusOf } from '../../world/standing';
import { readPacket } from '../location/packet';
import type { IdentityDesk } from './IdentityDesk';
import { GLOBAL, REGION } from './paths';

/**
 * The literals give both SentStatus and the enum in Decision, while satisfies rejects an entry
 * that is no KycStatus.
 */
const STATUSES = [
  'approved',
  'rejected',
  'awaiting-ssn',
  'awaiting-kba',
  'awaiting-docs',
  'awaiting-adhoc-docs',
  'awaiting-review',
  'awaiting-reattest',
  'tethered',
  'device-verification',
] as const satisfies readonly KycStatus[];
type SentStatus = (typeof STATUSES)[number];

/** Only decisions are pushed. What the player has to do next, the app asks for. */
const PUSHED: Partial<Record<KycStatus, string>> = {
  approved: 'KycComplete',
  rejected: 'KycFailed',
  'awaiting-review': 'KycManualReview',
};

const SERVICE = `${GLOBAL}/kyc/api/v3/player`;
const Ssn = z.object({ ssn: z.string().regex(/^\d{9}$/) });
const Answers = z.object({ answers: z.record(z.string(), z.string()) });
const Device = z.object({ deviceId: z.string().min(1) });
const Decision = z.strictObject({
  username: z.string(),
  status: z.enum(STATUSES).optional(),
  restriction: z.string().nullable().optional(),
});

/**
 * In these universes a player with docsTethered has to be at a venue to send documents.
 */
const PROVES_PRESENCE: readonly string[] = ['bq-nv', 'bq-nv-bq', 'bq-pr'];

const FRONT_DESK_MS = 60_000;

const JPEG = [0xff, 0xd8, 0xff];

async function isPicture(part: unknown): Promise<boolean> {
  // The declared type is not enough, the first bytes must fit as well. A shorter file fails,
  // because a byte it lacks reads as undefined.
  if (!(part instanceof Blob) || part.type !== 'image/jpeg') return false;
  const start = new Uint8Array(await part.slice(0, 3).arrayBuffer());
  return JPEG.every((byte, index) => start[index] === byte);
}

/**
 * Trimming comes before the length check, so a text of spaces is refused and " Ann " arrives as
 * "Ann".
 */
const text = z.string().trim().min(1);
/**
 * Parts may be left out, but a name or an address that is sent must be complete: a first name
 * alone is refused.
 */
const Reattestation = z.strictObject({
  name: z.strictObject({ first: text, last: text }).optional(),
  address: z.strictObject({ street: text, city: text, state: text, postCode: text }).optional(),
  phoneNumber: z.strictObject({ phoneNumber: z.string().regex(/^\d{10}$/) }).optional(),
  ontarioFields: z.record(z.enum(['occupation', 'jobTitle', 'employerName']), text).optional(),
  isPepHio: z.literal(true).optional(),
});

export function kycRoutes(app: Hono, operator: Operator, desk: IdentityDesk): void {
  const { world } = operator;
  const { clock } = world;

  function resultOf(player: Player) {
    // The result is worked out from the player's current state, so a handler only has to change
    // the player and need not build an answer.
    const status = kycStatusOf(player) as SentStatus;
    const { identity = {} } = player;
    // While the status is "awaiting-kba" the questions travel with it, also in the answer to the
    // step that led there.
    const quiz = status === 'awaiting-kba' ? startQuiz(world, player) : undefined;
    return {
      status,
      kycResolutionType: identity.documentRequests ? 'documents' : 'data',
      docsTethered: identity.docsTethered ?? false,
      ...(quiz && { questions: quiz.questions, expiresAt: isoTime(quiz.expiresAt) }),
      ...(status === 'awaiting-adhoc-docs' && { adhocDocRequests: documentRequestsOf(player) }),
      ...(status === 'awaiting-review' && { reviewStartedAt: isoTime(identity.reviewStartedAt ?? clock.now()) }),
    };
  }
  const answer = (c: Context, player: Player) =>
    c.json({ result: resultOf(player) } satisfies z.input<typeof KycResponseSchema>);

  /** A call of the player's own session, unless their account is restricted. */
  const serve = (path: string, handle: (c: Context, player: Player) => Promise<Response | void> | Response | void) =>
    app.post(`${SERVICE}${path}`, async (c) => {
      const player = world.sessionOf(c.req.header('authorization'))?.player;
      if (!player) return c.json({ message: 'no session' }, 401);
      const { restriction } = player.identity ?? {};
      if (restriction) return c.json({ details: { underlyingReason: restriction } }, 403);
      // The usual answer is built after the handler has run and so shows the new status. A handler
      // that returns a Response replaces it.
      return (await handle(c, player)) ?? answer(c, player);
    });

  // An employee looks at their ID there, without a word from the app. The first question stands for the way to them.
  const atFrontDesk = new WeakSet<Player>();
  serve('/kyc', (c, player) => {
    const account = world.sessionOf(c.req.header('authorization'))?.account;
    // Every return here leads to the usual answer. The set keeps repeated questions from starting
    // a second timer for the same player.
    if (kycStatusOf(player) !== 'tethered' || account?.universe !== 'bq-wa-ov' || atFrontDesk.has(player)) return;
    atFrontDesk.add(player);
    clock.after(FRONT_DESK_MS, () => {
      // Another decision may have come within the minute, and it must not be overwritten.
      if (kycStatusOf(player) === 'tethered') decide(world, player, 'approved');
    });
  });
  serve('/provide/ssn', async (c, player) => void checkNationalId(player, (await checkedBody(c, Ssn)).ssn));
  serve('/provide/kba', async (c, player) => {
    const { answers } = await checkedBody(c, Answers);
    // Only an expired quiz has an answer of its own; after other results the player's status tells
    // how it went.
    if (checkAnswers(world, player, answers) === 'expired') return c.json({ type: 'SubmitOnExpiredQuiz' }, 400);
  });
  serve('/provide/device', async (c, player) => {
    // The id has to be there and not empty, but its value does not reach the check.
    await checkedBody(c, Device);
    checkDevice(player, true);
  });
  serve('/provide/skip', (_c, player) => void checkDevice(player, false));

  /** Whoever has to come in person sends their pictures from there, in states that ask for proof. */
  function isPresenceMissing(c: Context, player: Player): boolean {
    const account = world.sessionOf(c.req.header('authorization'))?.account;
    if (!player.identity?.docsTethered || !PROVES_PRESENCE.includes(account?.universe ?? '')) return false;
    // Both are needed: a location packet that names this account's player id, and a venue in the
    // world's whereabouts. A packet of another player counts as none.
    return (
      readPacket(c.req.header('Geo-Token') ?? '')?.userId !== account?.playerId || !world.locations.whereabouts.venue
    );
  }

  // A new phone number is proved with a code, and a new name with papers.
  serve('/provide/re-attestation', async (c, player) => {
    const { name, address, phoneNumber, ontarioFields, isPepHio } = await checkedBody(c, Reattestation);
    // Kept as a function because it runs either at once or when the challenge is passed.
    const apply = () => {
      const { profile } = player;
      if (name) Object.assign(profile, { firstName: name.first, lastName: name.last });
      // The old house number is emptied, or it would stand beside the new street.
      if (address) Object.assign(profile, address, { houseNumber: '' });
      if (phoneNumber) profile.mobileNumber = phoneNumber.phoneNumber;
      if (ontarioFields) {
        // Entries that were sent win over the old ones, and the rest of the employment stays.
        player.identity = { ...player.identity, employment: { ...player.identity?.employment, ...ontarioFields } };
      }
      confirmDetails(player, { hasNewName: Boolean(name), isPepHio });
    };
    // Without a new number there is nothing to prove by code. apply returns nothing, so serve
    // answers with the status after the change.
    if (!phoneNumber) return apply();
    const challenge = desk.challenge(player.username);
    if (!challenge) return c.json({ __type: 'TooManyCodes' }, 429);
    challenge.apply = apply;
    const nextStep = { challenge: { id: challenge.id } };
    // Nothing has been applied yet, so this is still the status from before. A name or address in
    // the same request waits for the code too.
    return c.json({ result: { ...resultOf(player), nextStep } } satisfies z.input<typeof ReattestationResponseSchema>);
  });

  const takeDocuments = async (c: Context, player: Player) => {
    if (isPresenceMissing(c, player)) return c.json({ message: 'not at a venue' }, 403);
    const parts = Object.values(await c.req.parseBody());
    const arePictures = await Promise.all(parts.map(isPicture));
    // An empty form needs its own test, since it has no part that could fail. One wrong part
    // refuses the whole upload: two pictures and a text field get 400.
    if (parts.length === 0 || arePictures.includes(false)) return c.json({ message: 'no pictures' }, 400);
    // Only the adhoc path has a request in it; for the plain one this is undefined.
    reviewDocuments(world, player, c.req.param('request'));
  };
  serve('/provide/docs', takeDocuments);
  serve('/provide/docs/adhoc/:request', takeDocuments);

  app.get(`${REGION}/dormancy/v1/universe/:universe/players/:playerId`, (c) => {
    const account = world.sessionOf(c.req.header('authorization'))?.account;
    // With no session the left side is undefined, so one comparison covers both a missing session
    // and another player's id.
    if (account?.playerId !== c.req.param('playerId')) return c.json({ message: 'no session' }, 401);
    return c.json({ status: account.player.identity?.isPaused ? 'dormant' : 'active' });
  });

  operator.on('identity.decided', ({ player, status }) => {
    const type = PUSHED[status];
    // A status without a type is not pushed. Otherwise every account has its own topic: a player
    // in two universes gets two messages.
    for (const { universe, playerId } of type ? world.accountsOf(player) : []) {
      operator.emit('push', { topic: `PAM/v3/${universe}/${playerId}/KYC`, value: { type } });
    }
  });

  app.put('/sandbox/identity/kyc', async (c) => {
    const { username, status, restriction } = await checkedBody(c, Decision);
    const player = world.playerByUsername(username);
    if (!player) return c.json({ error: 'no such player' }, 404);
    // Null lifts the restriction, while a body without the field leaves it alone.
    if (restriction !== undefined) player.identity = { ...player.identity, restriction: restriction ?? undefined };
    if (status) decide(world, player, status);
    return c.json({ status: kycStatusOf(player) });
  });
}
