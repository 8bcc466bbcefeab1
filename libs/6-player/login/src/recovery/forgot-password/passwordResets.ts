import { normalizeMfaError } from '@varantis/core-auth/mfa';
import { createOutcomes, isUnanswered, NobodyWaitsError } from '@varantis/core-networking';
import { generateUUID, platformNow } from '@varantis/platform';
import { z } from 'zod';

/** `maybeSaved`: nobody can tell, or the code is used up, most likely by a reset whose answer was lost. */
type ResetResult = 'saved' | 'maybeSaved';

const MAY_TAKE_MS = 90_000;
/** The password itself was refused, and so it was the first time. */
const REFUSED_PASSWORD: readonly (number | null)[] = [400, 422];

/** What one code, sent to one contact, has been used for. */
interface Code {
  key: string;
  /** A reset under it got no answer. */
  mayBeUsedUp: boolean;
}

interface Reset {
  code: Code;
  sentAt: number;
  call: () => Promise<unknown>;
  /** Whoever has gone on, or logged in with the old password, has given the new one up. */
  isGivenUp: () => boolean;
}

/** Both live here alone: nothing of a code or of a password may be kept on the device. */
const codes = new Map<string, Code>();
const sent = new Map<string, Reset>();

function codeOf(mfaId: string): Code {
  const code = codes.get(mfaId) ?? { key: generateUUID(), mayBeUsedUp: false };
  codes.set(mfaId, code);
  return code;
}

let lastCall: { code: Code; ended: Promise<unknown> } | undefined;

async function attempt({ code, call, isGivenUp }: Reset): Promise<ResetResult> {
  // Two codes both count: what is still on its way under an earlier one would replace the newer password.
  if (lastCall && lastCall.code !== code) {
    await lastCall.ended;
    if (isGivenUp()) throw new NobodyWaitsError();
  }
  const answer = call();
  lastCall = { code, ended: Promise.allSettled([lastCall?.ended, answer]) };
  try {
    await answer;
    return 'saved';
  } catch (error) {
    if (isUnanswered(error)) code.mayBeUsedUp = true;
    else if (code.mayBeUsedUp && !REFUSED_PASSWORD.includes(normalizeMfaError(error).status)) return 'maybeSaved';
    throw error;
  }
}

const resets = createOutcomes<{ id: string }, ResetResult>({
  name: 'new password',
  request: z.object({ id: z.string() }),
  // Nobody is logged in who has forgotten their password.
  owner: () => 'guest',
  mayTakeMs: MAY_TAKE_MS,
  mayRepeat: () => true,
  // The service keeps no record that a guest may read. But a code counts once, and the same reset sent again under it
  // sets the same password.
  async readRecord({ id }) {
    const reset = sent.get(id);
    if (!reset || reset.isGivenUp()) return { done: 'maybeSaved' };
    try {
      return { done: await attempt(reset) };
    } catch (error) {
      if (!isUnanswered(error)) return { refused: error };
      if (platformNow() - reset.sentAt < MAY_TAKE_MS) throw error;
      return { done: 'maybeSaved' };
    }
  },
});

/** Whether a reset under this code got no answer, and the app finds out what became of it. It may be sent anew. */
export const isFindingOut = (mfaId: string): boolean => {
  const state = resets.open$[codeOf(mfaId).key]?.get()?.state;
  return state !== undefined && state !== 'sending';
};

async function send(
  mfaId: string,
  call: () => Promise<unknown>,
  isGivenUp: () => boolean,
): Promise<ResetResult | 'left'> {
  const request = { id: generateUUID() };
  const reset = { code: codeOf(mfaId), sentAt: platformNow(), call, isGivenUp };
  sent.set(request.id, reset);
  try {
    const outcome = await resets.send(reset.code.key, request, () => attempt(reset));
    if (outcome.state === 'left') return 'left';
    if (outcome.state === 'failed') throw outcome.error;
    return outcome.result;
  } finally {
    sent.delete(request.id);
  }
}

let newest: ReturnType<typeof send> | undefined;

/**
 * Sends a reset and tells what became of it. Rejects when it was refused, or never sent. One that is given up is not
 * sent again.
 */
export async function resetPassword(...given: Parameters<typeof send>): ReturnType<typeof send> {
  const own = send(...given);
  newest = own;
  const result = await own;
  const [, , isGivenUp] = given;
  if (result !== 'maybeSaved' || !isGivenUp() || newest === own) return result;
  // A newer password tells of itself, unless it was refused: most likely for being the one that this reset has saved.
  const next = await newest.catch(() => 'left');
  return next === 'left' ? result : 'left';
}
