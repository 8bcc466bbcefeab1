import { isUnanswered, sendInTurn, type Outcome, type Outcomes } from '@varantis/core-networking';
import { playerScope } from '@varantis/platform';
import { observable, useValue } from '@varantis/state';
import { useEffect } from 'react';

/** So long the player-account platform may be at work on a change after its answer was lost. */
export const MAY_TAKE_MS = 90_000;

/** Told in a dialog wherever the player is: "You are not self-excluded". */
export const unmadeChange$ = observable<string | null>(null);
playerScope.register({ name: 'a change that was never made', reset: () => unmadeChange$.set(null) });

/** For a change that was still being found out: its page may be closed, and the player counts on it. */
export function tellUnmade(outcome: Outcome<unknown, unknown>, title: string): void {
  if (outcome.state === 'failed' && isUnanswered(outcome.error)) unmadeChange$.set(title);
}

/**
 * Sends a change and fails only if it was not made. Another one that is still open is waited for first. `unmade` is
 * told when it turns out, after its answer was lost, that nothing came of it.
 */
export async function carryOut<Request, Result>(
  outcomes: Outcomes<Request, Result>,
  key: string,
  request: Request,
  call: () => Promise<Result>,
  unmade: string,
): Promise<Result> {
  const outcome = await sendInTurn(outcomes, key, request, call);
  if (outcome.state === 'left') throw new Error('The player has left');
  tellUnmade(outcome, unmade);
  if (outcome.state === 'failed') throw outcome.error;
  return outcome.result;
}

/** The change without an outcome, if there is one: from this visit, or left open by an earlier one. */
export function useOpenRequest<Request, Result>({ open$, resume }: Outcomes<Request, Result>) {
  useEffect(() => void resume(), [resume]);
  const open = useValue(() => Object.values(open$.get())[0]);
  return { isSending: open?.state === 'sending', isLost: open !== undefined && open.state !== 'sending', open };
}
