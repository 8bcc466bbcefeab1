/*
 * Connects the platform scopes, web origin, storage reporter and recorder to this app's services,
 * and is done in one synchronous call.
 */
import { getSettings } from '@varantis/core-buildtime-config';
import { createErrorContext, DOMAIN, monitoring } from '@varantis/core-monitoring';
import { jurisdictionScope, playerScope, recorder, registerWebOrigin } from '@varantis/platform';
import { removeQueries } from '@varantis/sportsbook-shared';
import { registerStorageReporter } from '@varantis/storage';

/** Hands to the lower layers what they may not import: the query cache, monitoring, the settings. */
export function wireLibraries(): void {
  const reportFailure = (feature: string, error: unknown) =>
    monitoring.captureError(error, {
      domain: DOMAIN.AUTH,
      metric: 'player_scope.reset_failed',
      context: `${feature}: ${createErrorContext(error)}`,
    });
  playerScope.connect({ removeQueries, reportFailure });
  jurisdictionScope.connect({ removeQueries, reportFailure });

  // Passed as a function, so the settings are read when the origin is asked for and not while
  // wiring.
  registerWebOrigin(() => getSettings().sportsbookWebOrigin);
  registerStorageReporter((key, error) =>
    monitoring.captureError(error, {
      domain: DOMAIN.APP_PERFORMANCE,
      metric: 'storage.unreadable_value',
      context: `${key}: ${createErrorContext(error)}`,
    }),
  );

  // The recorder comes last because its step may return early: without a URL no sink is set, and
  // any wiring placed below would be skipped too.
  const { recorderUrl } = getSettings();
  if (!recorderUrl) return;
  recorder.setSink(async (entries) => {
    await fetch(recorderUrl, { method: 'POST', body: JSON.stringify(entries) });
  });
}
