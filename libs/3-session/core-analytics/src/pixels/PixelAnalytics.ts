/*
 * Passes two analytics events, sign_up and deposit_success, on to the pixel service and ignores
 * other names. A failed send ends here: it is logged and, if it is an Error, reported to
 * monitoring, so the caller's promise still resolves. The screen and user methods do nothing.
 */
import { createEventContext, DOMAIN, monitoring } from '@varantis/core-monitoring';
import type { AnalyticsEvent, AnalyticsProvider } from '../client/types';
import { debugLog } from '../debug/debugLog';
import { sendDepositSuccess, sendRegistrationSuccess } from './pixelService';

const TAG = '[PixelAnalytics]';

export class PixelAnalytics implements AnalyticsProvider {
  readonly enabled = true;
  readonly triggers = [{ eventName: 'sign_up' }, { eventName: 'deposit_success' }];

  async onInit(): Promise<void> {
    debugLog(TAG, 'initialized');
  }

  async onLogEvent({ name, parameters }: AnalyticsEvent): Promise<void> {
    if (!parameters) return;
    try {
      // Both sends are awaited inside the try; returned without await, a rejection would go past
      // the catch to the caller.
      if (name === 'sign_up') await sendRegistrationSuccess(parameters);
      else if (name === 'deposit_success') await sendDepositSuccess(parameters);
    } catch (error) {
      console.warn(TAG, name, 'failed:', error);
      if (!(error instanceof Error)) return;
      monitoring.captureError(error, {
        domain: DOMAIN.APP_PERFORMANCE,
        metric: 'pixel_analytics.event_error',
        context: createEventContext({ eventName: name }),
      });
    }
  }

  async onLogScreen(): Promise<void> {}
  async setUserId(): Promise<void> {}
  async setUserProperties(): Promise<void> {}
  async setUserProperty(): Promise<void> {}
}

export const pixelAnalytics = new PixelAnalytics();
