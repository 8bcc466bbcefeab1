import { authState } from '@varantis/core-auth';
import { getCurrentApiUniverse } from '@varantis/core-jurisdiction';
import type { Outcomes } from '@varantis/core-networking';
import { useValue } from '@varantis/state';
import { useEffect } from 'react';

/** So long the player-account platform may be at work on a change after its answer was lost. */
export const MAY_TAKE_MS = 60_000;

export function ownerOfRequest(): string | undefined {
  const playerId = authState.playerId.peek();
  return playerId ? `${getCurrentApiUniverse() ?? ''}.${playerId}` : undefined;
}

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

/** Sends a change and fails only if it was not made. Another one that is still open is waited for first. */
export async function carryOut<Request, Result>(
  outcomes: Outcomes<Request, Result>,
  key: string,
  request: Request,
  call: () => Promise<Result>,
): Promise<Result> {
  for (;;) {
    const outcome = await outcomes.send(key, request, call);
    if (outcome.state === 'left') throw new Error('The player has left');
    if (!isSame(outcome.request, request)) continue;
    if (outcome.state === 'failed') throw outcome.error;
    return outcome.result;
  }
}

/** The change without an outcome, if there is one: from this visit, or left open by an earlier one. */
export function useOpenRequest<Request, Result>({ open$, resume }: Outcomes<Request, Result>) {
  useEffect(() => void resume(), [resume]);
  const open = useValue(() => Object.values(open$.get())[0]);
  return { isSending: open?.state === 'sending', isLost: open !== undefined && open.state !== 'sending', open };
}
