/*
 * While its flag is on, tries once to apply an update and then keeps the foreground watch running.
 */
import { UpdatesManager } from '@varantis/core-updates';
import { useOtaForegroundUpdateFlag } from '@varantis/feature-flags';
import { useEffect } from 'react';

export function ForegroundUpdatesBootstrap() {
  const isOn = useOtaForegroundUpdateFlag();
  useEffect(() => {
    if (!isOn) return undefined;
    void UpdatesManager.applyUpdateIfAvailable();
    // The returned function is the effect's cleanup, run when the flag goes off or on unmount.
    return UpdatesManager.startForegroundUpdates();
  }, [isOn]);
  return null;
}
