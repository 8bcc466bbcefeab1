import { useAnalyticsIdentify } from '@varantis/core-auth';
import { KeepAliveModal, useNavigationKeepalive, useSessionKeepalive } from '@varantis/core-auth/keepalive';
import { whenIdle } from '@varantis/platform';
import { useEffect } from 'react';
import { reportPageFailure } from './reportPageFailure';

/** Every code screen offers the login's help, which lies above it. */
async function connectHelp(): Promise<void> {
  const [{ registerCodeScreenParts }, { NeedHelpLink }] = await Promise.all([
    import('@varantis/core-auth/mfa'),
    import('@varantis/login/need-help'),
  ]);
  registerCodeScreenParts({ NeedHelpLink });
}

/** Keeps the session alive while the player is active, and asks before it ends. */
export function SessionKeepalive() {
  useSessionKeepalive();
  useNavigationKeepalive();
  useAnalyticsIdentify();
  useEffect(() => whenIdle(() => void connectHelp().catch(reportPageFailure)), []);
  return <KeepAliveModal />;
}
