import { useUser } from '@varantis/core-auth';
import { multiStateTransfer$, showMultiStateTransferBanner } from '@varantis/global-header';
import { useEffect, useRef } from 'react';
import { useMultiStateTransferStatus } from './useMultiStateTransferStatus';

/** Tells the header while a player's money moves, and when it has arrived. */
export function MultiStateTransferWatch(): null {
  const { user } = useUser();
  const { status, balanceStatus } = useMultiStateTransferStatus(user?.globalId, (user?.multiverse.length ?? 0) > 1);
  const wasMoving = useRef(false);

  useEffect(() => {
    multiStateTransfer$.balanceStatus.set(balanceStatus);
    // A transfer that had ended before the app was opened is no news.
    if (status === 'COMPLETED' && wasMoving.current) showMultiStateTransferBanner();
    wasMoving.current = balanceStatus !== undefined;
  }, [status, balanceStatus]);

  return null;
}
