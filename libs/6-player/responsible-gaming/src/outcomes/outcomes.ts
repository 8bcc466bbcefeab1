import {
  isUnanswered,
  NobodyWaitsError,
  RequestFailedError,
  sendInTurn,
  type Outcome,
  type OutcomeCall,
  type Outcomes,
} from '@varantis/core-networking';
import { playerScope } from '@varantis/platform';
import { observable, useValue } from '@varantis/state';
import { useEffect } from 'react';

/** So long the player-account platform may be at work on a change after its answer was lost. */
export const MAY_TAKE_MS = 90_000;

interface UnmadeChange {
  /** "You are not self-excluded" */
  title: string;
  body: string;
}

/** Told in a dialog wherever the player is. */
export const unmadeChange$ = observable<UnmadeChange | null>(null);
playerScope.register({ name: 'a change that was never made', reset: () => unmadeChange$.set(null) });

const NEVER_ARRIVED = 'Your request never reached us. Please try again, or contact Customer Support.';
const REFUSED = 'We were unable to make this change. Please try again, or contact Customer Support.';
/** By then the change may have been made and be over, or another one have followed it. */
const HOLDS_NOW =
  'We never got an answer to your last request, and this is what our records say now. Please try again if you still want the change.';

function tell(outcome: Outcome<unknown, unknown>, title: string, body: string): void {
  if (outcome.state === 'failed' && isUnanswered(outcome.error)) unmadeChange$.set({ title, body });
  // Made in the end: what was said of an earlier try is no longer true.
  if (outcome.state === 'done' && unmadeChange$.peek()?.title === title) unmadeChange$.set(null);
}

/** For a change that an earlier visit left open: the player may count on it. */
export const tellWhatHolds = (outcome: Outcome<unknown, unknown>, title: string): void =>
  tell(outcome, title, HOLDS_NOW);

/** For who has left the page on which a refusal would stand. `carryOut` has told the rest. */
export function tellRefused(error: unknown, title: string): void {
  if (isUnanswered(error) || error instanceof NobodyWaitsError) return;
  unmadeChange$.set({ title, body: REFUSED });
}

/**
 * Sends a change and fails only if it was not made. One that is still open is waited for first, unless the new one may
 * take its place. `unmade` is told when it turns out, after its answer was lost, that nothing came of it.
 */
export async function carryOut<Request, Result>(
  outcomes: Outcomes<Request, Result>,
  key: string,
  request: Request,
  call: OutcomeCall<Result>,
  unmade: string,
): Promise<Result> {
  const outcome = await sendInTurn(outcomes, key, request, call);
  if (outcome.state === 'left') throw new NobodyWaitsError();
  tell(outcome, unmade, NEVER_ARRIVED);
  if (outcome.state === 'failed') throw outcome.error;
  return outcome.result;
}

const READ_SOON_MS = 5000;

/** What a record says, unless nobody should be held up any longer for it. */
export const readSoon = <T>(reading: Promise<T>): Promise<T | undefined> =>
  Promise.race([
    reading.catch(() => undefined),
    new Promise<undefined>((resolve) => setTimeout(resolve, READ_SOON_MS)),
  ]);

/**
 * For a wish that may be sent again. Call it before that, and the result with a refusal: the second request may be refused
 * because the first was carried out, so the record is read before anybody is told that it failed. With `isOtherOpen` the
 * first may still be carried out, and the refusal says no more than a lost answer.
 */
export function refusalCheck<Result>(
  readRecord: () => Promise<{ done: Result } | undefined>,
  isOtherOpen = false,
): (refusal: unknown) => Promise<Result> {
  const player = playerScope.mark();
  return async (refusal) => {
    if (isUnanswered(refusal) || !playerScope.isCurrent(player)) throw refusal;
    const record = await readSoon(readRecord());
    if (record) return record.done;
    throw isOtherOpen ? new RequestFailedError(refusal) : refusal;
  };
}

/** The change without an outcome, if there is one: from this visit, or left open by an earlier one. */
export function useOpenRequest<Request, Result>({ open$, resume }: Outcomes<Request, Result>) {
  useEffect(() => void resume(), [resume]);
  const open = useValue(() => Object.values(open$.get())[0]);
  return { isSending: open?.state === 'sending', isLost: open !== undefined && open.state !== 'sending', open };
}
