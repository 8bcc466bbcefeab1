/*
 * Posts the KYC request for the current jurisdiction and returns the validated result, recording a
 * success event on the way. A failure of any step, including an answer that doesn't fit the
 * schema, lands in one catch block. There it becomes either a prohibited-account error or a
 * monitored error that is thrown on unchanged.
 */
import { getGlobalPamBaseUrl, requirePamJurisdictionCode } from '@varantis/core-buildtime-config';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { createEventContext, DOMAIN, monitoring } from '@varantis/core-monitoring';
import { ApiGatewayClient } from '@varantis/core-networking';

import type { KycResult } from '../store';
import { getRestrictedReasonFromError, KycProhibitedError, parseKycError } from './kycErrors';
import { KycResponseSchema } from './schemas';

/**
 * Built anew for each request, so a jurisdiction changed in between is picked up without a reload.
 */
const baseUrl = (): string =>
  `${getGlobalPamBaseUrl(requirePamJurisdictionCode(getCurrentJurisdiction()?.jurisdictionCode))}/kyc/api/v3/player`;

async function reportFailure(thrown: unknown, metric: string, endpoint: string): Promise<void> {
  const { error, isBusinessRule, httpStatusCode, responseBodySnippet } = await parseKycError(thrown);
  monitoring.captureError(error, {
    domain: DOMAIN.KYC,
    metric,
    result: isBusinessRule ? 'Failed-BusinessRules' : 'Failed-UnexpectedError',
    context: createEventContext({ endpoint, httpStatusCode, responseBodySnippet }),
  });
}

/** The player's current result. Throws `KycProhibitedError` when the account may not be used. */
export async function postKYC(): Promise<KycResult> {
  const endpoint = '/player/kyc';
  const metric = 'post_status';
  try {
    const answer = await ApiGatewayClient.post(`${baseUrl()}/kyc`);
    const { result } = KycResponseSchema.parse(await answer.json());
    monitoring.captureUserEvent({
      domain: DOMAIN.KYC,
      metric,
      result: 'Success',
      context: createEventContext({ endpoint, status: result.status }),
    });
    return result;
  } catch (error) {
    // The restriction is looked for first: a restricted account is thrown as its own error type
    // and skips `reportFailure`, so it isn't captured here as a failed request.
    const reason = await getRestrictedReasonFromError(error);
    if (reason) throw new KycProhibitedError(reason);
    await reportFailure(error, metric, endpoint);
    throw error;
  }
}
