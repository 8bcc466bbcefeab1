/*
 * Shows a page error as a message with a button to try again, and reports it. useTryAgain wraps
 * the router's retry, and supplies both the text and the waiting state of the button.
 */
import { hideSplash } from '@varantis/platform';
import { useTryAgain } from '@varantis/sportsbook-shared';
import { Button } from '@varantis/ui/Button';
import { Icon } from '@varantis/ui/Icon';
import { Typography } from '@varantis/ui/Typography';
import type { ErrorBoundaryProps } from 'expo-router';
import { useEffect } from 'react';
import { MessagePage } from '../entries/MessagePage';
import { reportPageFailure } from './reportPageFailure';

/** In place of a blank screen, when a page can't be drawn or its code can't be fetched. */
export function PageFailedScreen({ error, retry }: ErrorBoundaryProps) {
  const { isWaiting, tryAgain, description } = useTryAgain(() => void retry());
  // A page can fail while the splash still covers the app, and the message would then stay hidden
  // beneath it. The effect depends on the error, so a redraw with the same one reports nothing
  // new, while a different error after a retry is reported too.
  useEffect(() => {
    hideSplash();
    reportPageFailure(error);
  }, [error]);
  return (
    <MessagePage>
      <Icon name="ui_warning" size="xl" color="status-alert-strong" decorative />
      <Typography variant="heading" size="md" accessibilityRole="header" aria-level={1}>
        This page didn’t load
      </Typography>
      <Typography color="fg-moderate" className="max-w-xs text-center">
        {description}
      </Typography>
      <Button className="self-center" text="Try Again" loading={isWaiting} onPress={tryAgain} />
    </MessagePage>
  );
}
