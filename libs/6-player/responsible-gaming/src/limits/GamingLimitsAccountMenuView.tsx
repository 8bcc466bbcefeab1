import type { AccountViewProps } from '@varantis/account-flow/menu';
import { useEffect } from 'react';

import { GamingLimitsView } from './GamingLimitsView';

/** The limits as a view of the account menu. */
export function GamingLimitsAccountMenuView({ navigationContext }: AccountViewProps) {
  const { navigateToRoot, setNavigationGuard } = navigationContext ?? {};
  useEffect(() => () => setNavigationGuard?.(null), [setNavigationGuard]);

  const leave = () => {
    // The guard would answer the way out with the form.
    setNavigationGuard?.(null);
    navigateToRoot?.();
  };
  return (
    <GamingLimitsView
      onLimitsUpdateSuccess={leave}
      onSessionExpiredErrorLogoutPress={leave}
      onScreenChange={({ screen, setScreen }) =>
        setNavigationGuard?.(
          screen === 'confirm'
            ? () => {
                setScreen('form');
                return false;
              }
            : null,
        )
      }
    />
  );
}
