import { ApiGatewayClient, type HeaderMap } from '@varantis/core-networking';
import { resolveBetslipEndpoint } from '@varantis/sportsbook-shared/api';

import type { PlacementRequest } from '../api';

/** Places bets. Certified as a unit of its own: keep everything else out of this folder. */
export async function controlledPlaceBet({
  request,
  headers,
}: {
  request: PlacementRequest;
  headers: HeaderMap;
}): Promise<Response> {
  return ApiGatewayClient.post(resolveBetslipEndpoint('v2/bets'), JSON.stringify(request), headers);
}
