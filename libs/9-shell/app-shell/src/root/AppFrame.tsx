/*
 * Nests the app's providers around the children, and draws nothing until the fonts are ready.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { FeatureFlagProvider } from '@varantis/feature-flags';
import { queryClient } from '@varantis/sportsbook-shared';
import { PortalHost } from '@varantis/ui/Portal';
import { StatusBar } from '@varantis/ui/StatusBar';
import { useAppFonts } from '@varantis/ui/Typography';
import type { ReactNode } from 'react';
import { GestureRoot } from './GestureRoot';

/** What every view counts on: fonts, gestures, server data, flags, and the place above all pages. */
export function AppFrame({ children }: { children: ReactNode }) {
  // Until then the children are not even mounted, so none of their effects run.
  if (!useAppFonts()) return null;
  // PortalHost is innermost, so that what it hosts can still reach the query client and the flags.
  return (
    <GestureRoot style={{ flex: 1 }}>
      <StatusBar />
      <QueryClientProvider client={queryClient}>
        <FeatureFlagProvider>
          <PortalHost>{children}</PortalHost>
        </FeatureFlagProvider>
      </QueryClientProvider>
    </GestureRoot>
  );
}
