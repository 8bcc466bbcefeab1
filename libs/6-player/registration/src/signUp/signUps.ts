import { createOutcomes } from '@varantis/core-networking';
import { IdSchema, TimeSchema } from '@varantis/core-networking/answers';
import { checkIdentifierUniqueness } from '@varantis/sign-up-journey/details';
import { generateUUID, platformNow, withTimeout } from '@varantis/platform';
import { z } from 'zod';
import { CHECK_LIMIT_MS } from '../validation/checkUniqueness';

const SIGN_UP = 'sign-up';
/** So long the platform may be at work on a sign-up whose answer was lost. */
const MAY_TAKE_MS = 90_000;

/** The new player's session, in the form that a login has. */
export const SignUpResponseSchema = z.object({
  player: z.object({
    playerId: IdSchema,
    globalId: IdSchema.nullish().catch(null),
    session: z.object({
      id: IdSchema.nullish().catch(null),
      accountId: IdSchema.nullish().catch(null),
      externalAccessToken: z.string().min(1),
      startsAt: TimeSchema,
    }),
  }),
  identity: z.unknown().optional(),
});

export type NewPlayer = z.output<typeof SignUpResponseSchema>['player'];

interface Applicant {
  email: string;
  universe: string;
}

/** Neither an answer came, nor can the platform be asked for the account. To send it again opens no second one. */
export class UnknownSignUp extends Error {
  override readonly name = 'UnknownSignUp';
}

/** Whose sign-up is out, and since when. It lives here alone: nothing of it may be kept on the device. */
const applicants = new Map<string, Applicant & { sentAt: number }>();

const signUps = createOutcomes<{ id: string }, NewPlayer | null>({
  name: SIGN_UP,
  request: z.object({ id: z.string() }),
  // Whoever signs up is not logged in yet.
  owner: () => 'guest',
  mayTakeMs: MAY_TAKE_MS,
  // An address gets one account, however often it is asked for. So whoever tries again needn't wait for a lost answer.
  mayRepeat: () => true,
  // The address was free at the first step, so if it is taken now, the account has been opened.
  async readRecord({ id }) {
    const applicant = applicants.get(id);
    // From before a restart. The first step finds the account by its address.
    if (!applicant) return { refused: new UnknownSignUp() };
    const { email, universe, sentAt } = applicant;
    try {
      const isFree = await withTimeout(
        checkIdentifierUniqueness({ field: 'email', value: email, universe }),
        CHECK_LIMIT_MS,
      );
      return isFree ? undefined : { done: null };
    } catch (error) {
      if (platformNow() - sentAt < MAY_TAKE_MS) throw error;
      return { refused: new UnknownSignUp() };
    }
  },
});

/** Whether a sign-up got no answer, and the app looks for its account. */
export const isFindingAccount = (): boolean => signUps.open$[SIGN_UP]?.get()?.state === 'findingOut';

/**
 * Gives the answer to a sign-up, or null when it was lost and the account is there all the same. Fails when no
 * account was opened, or when nobody can tell (`UnknownSignUp`).
 */
export async function sendSignUp(
  { email = '', universe = '' }: Partial<Applicant>,
  submit: () => Promise<Response>,
): Promise<NewPlayer | null> {
  const request = { id: generateUUID() };
  applicants.set(request.id, { email, universe, sentAt: platformNow() });
  try {
    const outcome = await signUps.send(SIGN_UP, request, async () => {
      const response = await submit();
      return SignUpResponseSchema.parse(await response.json().catch(() => null)).player;
    });
    if (outcome.state === 'left') throw new UnknownSignUp();
    if (outcome.state === 'failed') throw outcome.error;
    return outcome.result;
  } finally {
    applicants.delete(request.id);
  }
}
