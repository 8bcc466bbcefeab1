import { QueryClientProvider } from '@tanstack/react-query';
import { FeatureFlagProvider } from '@varantis/feature-flags';
import { queryClient } from '@varantis/sportsbook-shared';
import { PortalHost } from '@varantis/ui/Portal';
import { StatusBar } from '@varantis/ui/StatusBar';
import { useAppFonts } from '@varantis/ui/Typography';
import type { ReactNode } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

/** What every view counts on: fonts, gestures, server data, flags, and the place above all pages. */
export function AppFrame({ children }: { children: ReactNode }) {
  if (!useAppFonts()) return null;
  return (
    <GestureHandlerRootView style={{ flex: 1 }}>
      <StatusBar />
      <QueryClientProvider client={queryClient}>
        <FeatureFlagProvider>
          <PortalHost>{children}</PortalHost>
        </FeatureFlagProvider>
      </QueryClientProvider>
    </GestureHandlerRootView>
  );
}
