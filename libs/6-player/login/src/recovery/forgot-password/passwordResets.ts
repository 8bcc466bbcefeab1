import { normalizeMfaError } from '@varantis/core-auth/mfa';
import { createOutcomes, isUnanswered, sendInTurn } from '@varantis/core-networking';
import { generateUUID } from '@varantis/platform';
import { z } from 'zod';

/** `maybeSaved`: the code is used up, most likely by this very reset, whose answer was lost. The login will tell. */
type ResetResult = 'saved' | 'maybeSaved';

const RESET = 'reset';
/** The password itself was refused, and so it was the first time. */
const REFUSED_PASSWORD: readonly (number | null)[] = [400, 422];

/** How to send each reset again. The password lives here alone: nothing of it may be kept on the device. */
const calls = new Map<string, () => Promise<unknown>>();

const resets = createOutcomes<{ id: string }, ResetResult>({
  name: 'new password',
  request: z.object({ id: z.string() }),
  // Nobody is logged in who has forgotten their password.
  owner: () => 'guest',
  mayTakeMs: 90_000,
  // The service keeps no record that a guest may read. But a code counts once, and the same reset sent again under it
  // sets the same password.
  async readRecord({ id }) {
    try {
      const call = calls.get(id);
      if (!call) return { done: 'maybeSaved' };
      await call();
      return { done: 'saved' };
    } catch (error) {
      if (isUnanswered(error)) throw error;
      return REFUSED_PASSWORD.includes(normalizeMfaError(error).status) ? { refused: error } : { done: 'maybeSaved' };
    }
  },
});

/** What the reset under way has come to, while nobody knows its outcome. */
export const getResetState = () => resets.open$[RESET]?.get()?.state;

/** Sends a reset and tells what became of it. Rejects when it was refused, or never sent. */
export async function resetPassword(call: () => Promise<unknown>): Promise<ResetResult | 'left'> {
  const request = { id: generateUUID() };
  calls.set(request.id, call);
  try {
    // An earlier one may still be open, and must not overtake this one.
    const outcome = await sendInTurn(resets, RESET, request, async () => {
      await call();
      return 'saved' as const;
    });
    if (outcome.state === 'left') return 'left';
    if (outcome.state === 'failed') throw outcome.error;
    return outcome.result;
  } finally {
    calls.delete(request.id);
  }
}
