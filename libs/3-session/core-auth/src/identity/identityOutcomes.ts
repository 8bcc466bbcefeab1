import { createOutcomes, NobodyWaitsError, sendInTurn, type Outcomes } from '@varantis/core-networking';
import { showToast } from '@varantis/ui/Toast';
import type { ZodType } from 'zod';
import { authService } from '../facade/authService';
import { ownerOfRequest } from '../state/ownerOfRequest';
import type { IdentityApi } from './createIdentityApi';

/** So long the identity service may be at work on a change after its answer was lost. */
const MAY_TAKE_MS = 90_000;

interface IdentityOutcomes<Request, Result> {
  outcomes: Outcomes<Request, Result>;
  /** Fails only when the change was not made. */
  carryOut: (api: IdentityApi, key: string, request: Request, call: () => Promise<Result>) => Promise<Result>;
}

/** Changes of how a player proves who they are. A lost answer is found out from what the service lists. */
export function createIdentityOutcomes<Request, Result>(
  name: string,
  request: ZodType<Request>,
  readRecord: (api: IdentityApi, request: Request) => Promise<{ done: Result } | undefined>,
  /** What a player reads who has left the page: "Your passkey was added". */
  say: (isDone: boolean, request: Request) => string,
): IdentityOutcomes<Request, Result> {
  /** That of the newest change: screens may be given another client than the session's own. */
  let client: IdentityApi | undefined;
  const outcomes = createOutcomes<Request, Result>({
    name,
    request,
    owner: ownerOfRequest,
    mayTakeMs: MAY_TAKE_MS,
    readRecord: async (sent) => {
      const api = client ?? authService.getIdentityMfaApi();
      if (!api) throw new Error('There is no identity service to ask');
      return readRecord(api, sent);
    },
    onLateOutcome: ({ state, request: sent }) => showToast(say(state === 'done', sent)),
  });
  return {
    outcomes,
    async carryOut(api, key, sent, call) {
      client = api;
      const outcome = await sendInTurn(outcomes, key, sent, call);
      if (outcome.state === 'left') throw new NobodyWaitsError();
      if (outcome.state === 'failed') throw outcome.error;
      return outcome.result;
    },
  };
}
