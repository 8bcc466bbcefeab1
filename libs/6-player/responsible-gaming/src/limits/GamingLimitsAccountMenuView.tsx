import type { AccountViewProps } from '@varantis/account-flow/menu';
import { useEffect, useEffectEvent } from 'react';

import { GamingLimitsView } from './GamingLimitsView';
import { useUnsavedLimits } from './useUnsavedLimits';

/** The limits as a view of the account menu. */
export function GamingLimitsAccountMenuView({ navigationContext }: AccountViewProps) {
  const { navigateBack, navigateToRoot, setNavigationGuard } = navigationContext ?? {};
  const leaveBy = (way: (() => void) | undefined) => () => {
    // The guard would answer the way out with the form.
    setNavigationGuard?.(null);
    way?.();
  };
  const leave = leaveBy(navigateToRoot);
  const { onScreenChange, back, question } = useUnsavedLimits(leaveBy(navigateBack));
  const mayLeave = useEffectEvent(() => {
    back?.();
    return back === null;
  });
  useEffect(() => {
    setNavigationGuard?.(() => mayLeave());
    return () => setNavigationGuard?.(null);
  }, [setNavigationGuard]);
  return (
    <>
      <GamingLimitsView
        onLimitsUpdateSuccess={leave}
        onSessionExpiredErrorLogoutPress={leave}
        onScreenChange={onScreenChange}
      />
      {question}
    </>
  );
}
