import { hideSplash } from '@varantis/platform';
import { queryClient } from '@varantis/sportsbook-shared';
import { Button } from '@varantis/ui/Button';
import { Icon } from '@varantis/ui/Icon';
import { Typography } from '@varantis/ui/Typography';
import type { ErrorBoundaryProps } from 'expo-router';
import { useEffect } from 'react';
import { Platform } from 'react-native';
import { MessagePage } from '../entries/MessagePage';
import { reportPageFailure } from './reportPageFailure';

/** In place of a blank screen, when a page can't be drawn or its code can't be fetched. */
export function PageFailedScreen({ error, retry }: ErrorBoundaryProps) {
  useEffect(() => {
    hideSplash();
    reportPageFailure(error);
  }, [error]);
  function tryAgain() {
    // The router never asks twice for the code of a page, and after a release that code has another address.
    if (Platform.OS === 'web') return globalThis.location.reload();
    // What the page failed on may be an answer that is kept: drawn from it again, it would fail again.
    void queryClient.resetQueries();
    void retry();
  }
  return (
    <MessagePage>
      <Icon name="ui_warning" size="xl" color="status-alert-strong" decorative />
      <Typography variant="heading" size="md" accessibilityRole="header" aria-level={1}>
        This page didn’t load
      </Typography>
      <Typography color="fg-moderate" className="max-w-xs text-center">
        Please check your connection and try again.
      </Typography>
      <Button className="self-center" text="Try Again" onPress={tryAgain} />
    </MessagePage>
  );
}
