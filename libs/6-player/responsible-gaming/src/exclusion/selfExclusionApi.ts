import { ownerOfRequest } from '@varantis/core-auth';
import { DOMAIN, monitoring } from '@varantis/core-monitoring';
import { createOutcomes } from '@varantis/core-networking';
import { playerScope } from '@varantis/platform';
import { z } from 'zod';
import { trackResponsibleGaming } from '../analytics';
import { SelfExclusionFailedError, type SelfExclusionAnswer } from '../controlled-responsible-gaming';
import { isSelfExcluded } from '../coolOff/coolOffState';
import { PERMANENT_VALUE } from '../coolOff/exclusionOptions';
import { ownExclusion$ } from '../coolOff/selfExclusion';
import { fetchCoolOffStatusForPlayer } from '../coolOff/useCoolOffStatus';
import { carryOut, MAY_TAKE_MS, readSoon, refusalCheck, tellRefused, tellWhatHolds, unmadeChange$ } from '../outcomes';

const RequestSchema = z.object({
  jurisdictionCode: z.string(),
  playerId: z.string(),
  payload: z.object({
    exclusionPeriod: z.object({ type: z.enum(['temporary', 'permanent']), period: z.string().optional() }),
  }),
});

export type SelfExclusionRequest = z.output<typeof RequestSchema>;

/** The period is an ISO 8601 duration, or `PERMANENT_VALUE`. */
export const exclusionPayload = (period: string): SelfExclusionRequest['payload'] => ({
  exclusionPeriod: period === PERMANENT_VALUE ? { type: 'permanent' } : { type: 'temporary', period },
});

const UNMADE = 'You are not self-excluded';

const readRecord = async ({
  jurisdictionCode,
  playerId,
}: SelfExclusionRequest): Promise<{ done: SelfExclusionAnswer } | undefined> =>
  isSelfExcluded(await fetchCoolOffStatusForPlayer(jurisdictionCode, playerId)) ? { done: {} } : undefined;

/** Nobody may be told that they are excluded when they are not, nor the other way round. */
export const selfExclusions = createOutcomes<SelfExclusionRequest, SelfExclusionAnswer>({
  name: 'self-exclusion',
  request: RequestSchema,
  owner: ownerOfRequest,
  mayTakeMs: MAY_TAKE_MS,
  mayRepeat: () => true,
  readRecord,
  // The page on which it would be told is closed: the notice of the ended session tells it.
  onLateOutcome: (outcome) => {
    tellWhatHolds(outcome, UNMADE);
    if (outcome.state === 'done') ownExclusion$.set('left');
  },
});

/** The request was not sent, so its outcome is known: without a cause it counts as refused. */
class NothingSent extends Error {
  constructor(readonly reason: unknown) {
    super('The self-exclusion was not sent');
  }
}

/** For who has left the page before it was through, and may count on it. An earlier request may have been recorded. */
export async function tellIncomplete(request: SelfExclusionRequest): Promise<void> {
  if (ownExclusion$.peek() !== 'none') return;
  const player = playerScope.mark();
  const record = await readSoon(readRecord(request));
  if (!playerScope.isCurrent(player) || ownExclusion$.peek() !== 'none') return;
  if (record) return void ownExclusion$.set('left');
  if (unmadeChange$.peek()) return;
  unmadeChange$.set({
    title: UNMADE,
    body: 'Your request is not complete. Please go to “Self Exclusion” again, and enter the code that we send you.',
  });
}

/** The same for one that was refused. */
export const tellNotExcluded = (error: unknown): void => tellRefused(error, UNMADE);

type Call = (jurisdictionCode: string, playerId: string, payload: object) => Promise<SelfExclusionAnswer>;

/** Sends the request with the given call, and answers once it is known what has become of it. */
export async function submitSelfExclusion(request: SelfExclusionRequest, call: Call): Promise<SelfExclusionAnswer> {
  const { jurisdictionCode, playerId, payload } = request;
  // Told at once, also while an earlier request is open: if that one still comes, the status shows it and ends the session.
  const checkRefusal = refusalCheck(() => readRecord(request));
  try {
    const answer = await carryOut(
      selfExclusions,
      'self-exclusion',
      request,
      () =>
        call(jurisdictionCode, playerId, payload).catch((error: unknown) => {
          if (error instanceof SelfExclusionFailedError) return checkRefusal(error);
          throw new NothingSent(error);
        }),
      UNMADE,
    );
    if (!answer.challengeId) {
      const metric = 'self_exclusion.completed';
      monitoring.captureUserEvent({ domain: DOMAIN.RESPONSIBLE_GAMING, metric, result: 'Success' });
    }
    return answer;
  } catch (error) {
    if (error instanceof NothingSent) throw error.reason;
    const metric = 'self_exclusion.submit_failed';
    const cause = error instanceof SelfExclusionFailedError ? error.cause : error;
    monitoring.captureError(cause, { domain: DOMAIN.RESPONSIBLE_GAMING, metric, result: 'Failure' });
    throw error;
  }
}

export const fireSelfExclusionAnalyticsEvent = ({ name, ...parameters }: { name: string; [key: string]: unknown }) =>
  trackResponsibleGaming(name, Object.keys(parameters).length > 0 ? { parameters } : {});
