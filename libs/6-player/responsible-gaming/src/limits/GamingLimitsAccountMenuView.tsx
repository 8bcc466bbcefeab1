import type { AccountViewProps } from '@varantis/account-flow/menu';
import { useEffect, useEffectEvent, useRef } from 'react';

import { GamingLimitsView } from './GamingLimitsView';
import { useUnsavedLimits } from './useUnsavedLimits';

/** The limits as a view of the account menu. */
export function GamingLimitsAccountMenuView({ navigationContext }: AccountViewProps) {
  const { navigateBack, navigateToRoot, close, setNavigationGuard } = navigationContext ?? {};
  const leaveBy = (way: (() => void) | undefined) => () => {
    // The guard would answer the way out with the form.
    setNavigationGuard?.(null);
    way?.();
  };
  const leave = leaveBy(navigateToRoot);
  /** The step that the question about unsaved changes has put off. */
  const putOff = useRef<'back' | 'close'>('back');
  const { onScreenChange, back, question } = useUnsavedLimits(() =>
    leaveBy(putOff.current === 'close' ? close : navigateBack)(),
  );
  const mayLeave = useEffectEvent((way: 'back' | 'close') => {
    putOff.current = way;
    back?.();
    return back === null;
  });
  useEffect(() => {
    setNavigationGuard?.((way) => mayLeave(way));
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
