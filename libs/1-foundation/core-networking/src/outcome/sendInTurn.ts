import type { Outcome, OutcomeCall, Outcomes } from './createOutcomes';

/** Of a request that was left: there is nobody to tell that it failed, nor may it be told to the next player. */
export class NobodyWaitsError extends Error {
  override readonly name = 'NobodyWaitsError';
}

/** Gives the outcome of this very request: another one that is still open under its key is waited for first. */
export async function sendInTurn<Request, Result>(
  outcomes: Outcomes<Request, Result>,
  key: string,
  request: Request,
  call: OutcomeCall<Result>,
): Promise<Outcome<Request, Result>> {
  const own = JSON.stringify(request);
  for (;;) {
    const outcome = await outcomes.send(key, request, call);
    if (outcome.state === 'left' || JSON.stringify(outcome.request) === own) return outcome;
  }
}
