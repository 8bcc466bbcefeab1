import { coverablePage } from '@varantis/modal-shell';
import { DesktopWebSlot, SHARED_STACK_SCREEN_OPTIONS, useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { Stack } from 'expo-router';
import type { ReactNode } from 'react';

/** The stack inside every tab. Its children name the screens that are presented in a way of their own. */
export function TabStack({ children }: { children?: ReactNode }) {
  const isDesktopWeb = useIsDesktopWeb();
  if (isDesktopWeb) return <DesktopWebSlot />;
  return (
    <Stack screenLayout={coverablePage} screenOptions={SHARED_STACK_SCREEN_OPTIONS}>
      {children}
    </Stack>
  );
}
