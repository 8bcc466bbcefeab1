import { useUser } from '@varantis/core-auth';
import { SheetFoot, useInsets, WindowInsets } from '@varantis/ui/Layer';
import type { ReactNode } from 'react';
import { ClockBar } from './SessionClockFrame';

/** Whatever opens over a phone's page covers the session's clock, and gets one of its own. */
export function SheetClock({ children }: { children: ReactNode }) {
  const { isAuthenticated } = useUser();
  const insets = useInsets();
  return (
    <WindowInsets value={insets}>
      <SheetFoot value={isAuthenticated ? <ClockBar /> : null}>{children}</SheetFoot>
    </WindowInsets>
  );
}
