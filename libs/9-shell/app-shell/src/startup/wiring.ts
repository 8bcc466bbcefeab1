import { analytics, logEvent, registerAttributionSource, registerOneLinkReceiver } from '@varantis/core-analytics';
import { registerAuthAnalytics } from '@varantis/core-auth';
import { registerAuthModalParts } from '@varantis/core-auth/modals';
import { getSettings } from '@varantis/core-buildtime-config';
import {
  getClickIds,
  getPersistedDeeplinkParams,
  OneLinkHandler,
  registerDeeplinkAnalytics,
} from '@varantis/core-deeplinking';
import { registerJurisdictionEventLogger } from '@varantis/core-jurisdiction';
import { createErrorContext, DOMAIN, monitoring } from '@varantis/core-monitoring';
import { fetchWithTimeout } from '@varantis/core-networking';
import { jurisdictionScope, playerScope, recorder, registerWebOrigin } from '@varantis/platform';
import { removeQueries } from '@varantis/sportsbook-shared';
import { registerStorageReporter } from '@varantis/storage';

// Everything that is handed to a library which may not import it stands in this file. Add nothing
// where an import, a prop or a bus topic will do. The one exception is `temp-sportsbook`, which
// registers itself: a release doesn't hold it, so this file can't import it.

/** Safe to repeat: on the phone the link that launched the app is handled before the root layout loads. */
export function wireDeeplinks(): void {
  registerDeeplinkAnalytics(logEvent);
  registerAttributionSource({ getClickIds, getPersistedDeeplinkParams });
  registerOneLinkReceiver(OneLinkHandler);
}

/** Until the chat's code has come, the session's modals link to its web page. */
export async function wireLiveChat(): Promise<void> {
  const { LiveChatLink } = await import('@varantis/live-chat');
  registerAuthModalParts({ LiveChatLink });
}

/** The first step of the start. */
export function wireLibraries(): void {
  const reportFailure = (feature: string, error: unknown) =>
    monitoring.captureError(error, {
      domain: DOMAIN.AUTH,
      metric: 'player_scope.reset_failed',
      context: `${feature}: ${createErrorContext(error)}`,
    });
  playerScope.connect({ removeQueries, reportFailure });
  jurisdictionScope.connect({ removeQueries, reportFailure });

  registerAuthAnalytics(analytics);
  registerJurisdictionEventLogger(analytics.logEvent);
  wireDeeplinks();

  registerWebOrigin(() => getSettings().sportsbookWebOrigin);
  registerStorageReporter((key, error) =>
    monitoring.captureError(error, {
      domain: DOMAIN.APP_PERFORMANCE,
      metric: 'storage.unreadable_value',
      context: `${key}: ${createErrorContext(error)}`,
    }),
  );

  const { recorderUrl } = getSettings();
  if (!recorderUrl) return;
  recorder.setSink(async (entries) => {
    await fetchWithTimeout(recorderUrl, { method: 'POST', body: JSON.stringify(entries) });
  });
}
