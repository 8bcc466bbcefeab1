import { ApiGatewayClient, type HeaderMap } from '@varantis/core-networking';
import { resolveBetslipEndpoint } from '@varantis/sportsbook-shared/api';

import type { BetslipAPIRequest } from '../api';

/** Has the whole betslip priced. Certified as a unit of its own: keep everything else out of this folder. */
export async function controlledFetchBetSelections(
  request: BetslipAPIRequest,
  headers: HeaderMap = {},
): Promise<Response> {
  return ApiGatewayClient.post(resolveBetslipEndpoint('v2/bets/details'), JSON.stringify(request), {
    'Content-Type': 'application/json',
    ...headers,
  });
}
