import { boundedPage, boundedSlot } from '@varantis/sportsbook-pages/shell';
import {
  DesktopWebSlot,
  SbApiProvider,
  SHARED_STACK_SCREEN_OPTIONS,
  useIsDesktopWeb,
} from '@varantis/sportsbook-shared';
import { Stack } from 'expo-router';
import type { ReactNode } from 'react';

/** The stack inside every tab. Its children name the screens that are presented in a way of their own. */
export function TabStack({ children }: { children?: ReactNode }) {
  const isDesktopWeb = useIsDesktopWeb();
  // Each page fails by itself: without a boundary of its own it takes the stack along, and the press was for nothing.
  return (
    <SbApiProvider>
      {isDesktopWeb ? (
        <DesktopWebSlot screenLayout={boundedSlot} />
      ) : (
        <Stack screenLayout={boundedPage} screenOptions={SHARED_STACK_SCREEN_OPTIONS}>
          {children}
        </Stack>
      )}
    </SbApiProvider>
  );
}
