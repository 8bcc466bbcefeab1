import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { ApiGatewayClient } from '@varantis/core-networking';
import { getApiRegion } from './getApiRegion';
import { handle503Fallback, handleSplashedHeader } from './outageService';
import { splashOutageStore } from './splashOutageStore';

let isRegistered = false;

function watchResponse(response: Response): void {
  // While the outage screen shows, it looks by itself whether the region is back.
  if (splashOutageStore.isSplashed.peek()) return;
  const header = response.headers.get('x-splashed');
  const code = getCurrentJurisdiction()?.jurisdictionCode;
  const region = code && getApiRegion(code);
  if (!region) return;
  if (header) void handleSplashedHeader(header, region);
  else if (response.status === 503) void handle503Fallback(region);
}

/** Notices in any answer of the back-end that the player's region may be down. */
export function registerOutageInterceptor(): void {
  if (isRegistered) return;
  isRegistered = true;
  ApiGatewayClient.registerResponseInterceptor(watchResponse);
}
