import { ApiGatewayClient } from '@varantis/core-networking';
import { authService } from '../facade/authService';
import { createAuthFlowDebugLog, isAuthFlowDebugEnabled } from '../state/debugLog';
import { AuthStatus } from '../state/types';
import { sessionKeepalive } from './sessionKeepalive';

// Their 401 has a meaning of its own: a session that is ending anyway, a wrong current password.
const EXPECTED = ['/players/v1/logout', '/identity/change-password'];

const log = createAuthFlowDebugLog(isAuthFlowDebugEnabled(), 'SessionExpiredInterceptor');

let isRegistered = false;
let suspensions = 0;

function watch({ status, url }: Response): void {
  if (status !== 401 || EXPECTED.some((path) => url.includes(path)) || suspensions > 0) return;
  if (authService.getAuthStatus() !== AuthStatus.AUTHENTICATED) return;
  log('401 received while AUTHENTICATED — verifying session via keepalive');
  void sessionKeepalive.verifySession();
}

/** Called once, after `authService.init`. */
export function registerSessionExpiredInterceptor(): void {
  if (isRegistered) return;
  isRegistered = true;
  ApiGatewayClient.registerResponseInterceptor(watch);
}

/** For a hand-off between states, whose calls are refused on purpose. Returns the way to end it. */
export function suspendSessionExpiredInterceptor(): () => void {
  suspensions += 1;
  let isHeld = true;
  return () => {
    if (isHeld) suspensions -= 1;
    isHeld = false;
  };
}
