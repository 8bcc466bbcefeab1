/*
 * Tells the hitch and hang monitor the current path, flushing its window before the name changes.
 */
import { HitchHangMonitor } from '@varantis/core-monitoring';
import { usePathname } from 'expo-router';
import { useEffect, useRef } from 'react';

/** Hitches and hangs are reported for the screen on which they happened. */
export function useHitchHangScreenContext(): void {
  const pathname = usePathname();
  const recorded = useRef<string | undefined>(undefined);
  useEffect(() => {
    const monitor = HitchHangMonitor.getInstance();
    if (!monitor.getIsActive()) return;
    const screen = pathname || 'unknown';
    // The first run has no earlier screen, so there is nothing to flush, and the same screen again
    // goes on in its window.
    if (recorded.current !== undefined && recorded.current !== screen) monitor.flushWindow();
    monitor.setScreen(screen);
    recorded.current = screen;
  }, [pathname]);
}
