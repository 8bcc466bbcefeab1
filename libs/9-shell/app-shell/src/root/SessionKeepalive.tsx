import { useAnalyticsIdentify } from '@varantis/core-auth';
import { KeepAliveModal, useNavigationKeepalive, useSessionKeepalive } from '@varantis/core-auth/keepalive';

/** Keeps the session alive while the player is active, and asks before it ends. */
export function SessionKeepalive() {
  useSessionKeepalive();
  useNavigationKeepalive();
  useAnalyticsIdentify();
  return <KeepAliveModal />;
}
