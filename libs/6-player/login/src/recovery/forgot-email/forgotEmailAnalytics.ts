/*
 * Reports the steps and outcomes of the e-mail recovery. A shown screen is an analytics event
 * only, while a success or an error goes to analytics and to monitoring.
 */
import { logEvent } from '@varantis/core-analytics';
import { DOMAIN, monitoring } from '@varantis/core-monitoring';

export const ForgotEmailScreens = { VERIFY_MFA: 'verify_mfa', SUCCESS: 'success' } as const;
/**
 * The union 'verify_mfa' | 'success', taken from the object, so a screen added there is accepted
 * by trackFormFlow at once.
 */
type Screen = (typeof ForgotEmailScreens)[keyof typeof ForgotEmailScreens];

const journey = 'forgot_email';

export const trackFormFlow = (screen: Screen) =>
  logEvent({ name: 'form_flow', parameters: { screen_name: screen, form_version: '1.0', journey } });

export function trackForgotEmailSuccess(): void {
  const location = ForgotEmailScreens.VERIFY_MFA;
  logEvent({ name: 'form_next', parameters: { journey, location, cta_text: 'Verify', form_status: 'passed' } });
  monitoring.captureUserEvent({ domain: DOMAIN.AUTH, metric: 'forgot_email.completed', result: 'Success' });
}

/**
 * Names the code step as the place of the error, whoever calls it.
 */
export function trackForgotEmailError(message: string): void {
  logEvent({
    name: 'error_event',
    parameters: {
      journey,
      error_location: ForgotEmailScreens.VERIFY_MFA,
      error_message: message,
      error_type: 'server',
    },
  });
  const context = { domain: DOMAIN.AUTH, metric: 'forgot_email.failed', result: 'Failure' } as const;
  monitoring.captureError(new Error(message), context);
}
