import { registerAuthAnalytics } from '@varantis/core-auth';
import { registerJurisdictionEventLogger } from '@varantis/core-jurisdiction';
import { analytics } from '../client/analytics';

/** The auth library logs its logins and logouts through whoever registers. */
export function connectAuthAnalytics(): void {
  registerAuthAnalytics(analytics);
}

/** Start-up calls this once: the providers start, and the libraries below get their event logger. */
export function startAnalytics(): void {
  connectAuthAnalytics();
  registerJurisdictionEventLogger(analytics.logEvent);
  analytics.start();
}
