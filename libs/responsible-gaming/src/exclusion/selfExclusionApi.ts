import { DOMAIN, monitoring } from '@varantis/core-monitoring';
import { trackResponsibleGaming } from '../analytics';
import {
  controlledFetchCoolOffStatus,
  SelfExclusionFailedError,
  type SelfExclusionAnswer,
} from '../controlled-responsible-gaming';
import { CoolOffStatusSchema } from '../coolOff/coolOffState';
import { PERMANENT_VALUE } from '../coolOff/exclusionOptions';

export interface SelfExclusionRequest {
  jurisdictionCode: string;
  playerId: string;
  payload: object;
}

/** The period is an ISO 8601 duration, or `PERMANENT_VALUE`. */
export const exclusionPayload = (period: string) => ({
  exclusionPeriod: period === PERMANENT_VALUE ? { type: 'permanent' } : { type: 'temporary', period },
});

async function isOnRecord({ jurisdictionCode, playerId }: SelfExclusionRequest): Promise<boolean> {
  try {
    const answer = await controlledFetchCoolOffStatus(jurisdictionCode, playerId);
    return ['temporary', 'permanent'].includes(CoolOffStatusSchema.parse(await answer.json()).status);
  } catch {
    return false;
  }
}

/**
 * Sends the request with the given call. Nobody may be told that they are excluded when they are not, nor the
 * other way round: after a failure the player's record decides, since only the response may have been lost.
 */
export async function submitSelfExclusion(
  request: SelfExclusionRequest,
  call: (jurisdictionCode: string, playerId: string, payload: object) => Promise<SelfExclusionAnswer>,
): Promise<SelfExclusionAnswer> {
  const { jurisdictionCode, playerId, payload } = request;
  const answer = await call(jurisdictionCode, playerId, payload).catch(async (error): Promise<SelfExclusionAnswer> => {
    if (!(error instanceof SelfExclusionFailedError)) throw error;
    if (await isOnRecord(request)) return {};
    const metric = 'self_exclusion.submit_failed';
    monitoring.captureError(error.cause, { domain: DOMAIN.RESPONSIBLE_GAMING, metric, result: 'Failure' });
    throw error;
  });
  if (!answer.challengeId) {
    const metric = 'self_exclusion.completed';
    monitoring.captureUserEvent({ domain: DOMAIN.RESPONSIBLE_GAMING, metric, result: 'Success' });
  }
  return answer;
}

export const fireSelfExclusionAnalyticsEvent = ({ name, ...parameters }: { name: string; [key: string]: unknown }) =>
  trackResponsibleGaming(name, Object.keys(parameters).length > 0 ? { parameters } : {});
