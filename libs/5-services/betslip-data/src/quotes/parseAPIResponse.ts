import { createEventContext, DOMAIN, monitoring } from '@varantis/core-monitoring';
import { withoutNulls } from '@varantis/core-networking/answers';

import { BetslipAPIResponseSchema } from '../api';
import type { ParsedBetslipResponse } from './types';

/**
 * All or nothing: a betslip of which one price is unreadable must not count as priced. A null is a missing field, so
 * what a bet needs is still refused, and the rest has its default: odds that are null are no price.
 */
export function parseAPIResponse(body: unknown): ParsedBetslipResponse {
  const { data, error } = BetslipAPIResponseSchema.safeParse(withoutNulls(body));
  if (error) {
    monitoring.captureUserEvent({
      domain: DOMAIN.BETTING,
      metric: 'api_response.parse_failure',
      context: createEventContext({ error: error.message }),
    });
    return { straights: [], parlays: [], roundRobins: [], parseError: error };
  }
  const { singles, flex, ...rest } = data;
  return { ...rest, straights: singles, flexParlay: flex ?? null };
}
