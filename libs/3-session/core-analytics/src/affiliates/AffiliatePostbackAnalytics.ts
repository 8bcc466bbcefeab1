/*
 * Passes two analytics events, a sign-up and a player's first deposit, on to the affiliate
 * postback service. onLogEvent picks the handler, which turns the loosely typed parameters into
 * text and awaits the sending. Errors from either handler end in onLogEvent, so a failed postback
 * doesn't reject towards its caller.
 */
import { createEventContext, DOMAIN, monitoring } from '@varantis/core-monitoring';
import type { AnalyticsEvent, AnalyticsParameters, AnalyticsProvider } from '../client/types';
import { debugLog } from '../debug/debugLog';
import { fetchPlayerAlternateReference, sendAffiliatePostback } from './affiliatePostbackService';

const TAG = '[AffiliatePostbackAnalytics]';

/**
 * Missing values become '', which the service treats as absent, while 0 stays as '0'.
 */
const asText = (value: unknown): string => (value === null || value === undefined ? '' : String(value));
/**
 * Only the boolean true counts, not 'true' or 1.
 */
const isFirstDeposit = ({ parameters }: AnalyticsEvent): boolean => parameters?.firstTimeDeposit === true;

export class AffiliatePostbackAnalytics implements AnalyticsProvider {
  readonly enabled = true;
  readonly triggers = [{ eventName: 'sign_up' }, { eventName: 'deposit_success', onlyIf: isFirstDeposit }];

  async onInit(): Promise<void> {
    debugLog(TAG, 'initialized');
  }

  async onLogEvent(event: AnalyticsEvent): Promise<void> {
    const { name, parameters } = event;
    if (!parameters) return;
    try {
      // The deposit condition is checked again here, so it also holds for a caller that ignores
      // the triggers. The await is needed for the catch below to see a rejection.
      if (name === 'sign_up') await this.handleRegistration(parameters);
      else if (name === 'deposit_success' && isFirstDeposit(event)) await this.handleFirstTimeDeposit(parameters);
    } catch (error) {
      console.warn(TAG, name, 'failed:', error);
      // Anything thrown that isn't an Error is only logged to the console.
      if (!(error instanceof Error)) return;
      monitoring.captureError(error, {
        domain: DOMAIN.APP_PERFORMANCE,
        metric: 'affiliate_postback.event_error',
        context: createEventContext({ eventName: name }),
      });
    }
  }

  handleRegistration({ playerId, jurisdiction, arCode, bonusCode }: AnalyticsParameters): Promise<void> {
    return sendAffiliatePostback({
      player_id: asText(playerId),
      type: 'registration',
      jurisdiction: asText(jurisdiction),
      arCode: asText(arCode),
      promoCode: asText(bonusCode),
    });
  }

  async handleFirstTimeDeposit({ playerId, jurisdiction, amount }: AnalyticsParameters): Promise<void> {
    const player_id = asText(playerId);
    // This handler takes no code from the event, so it asks the player's account. A null becomes
    // undefined, and the service then falls back to the code kept from links.
    const arCode = await fetchPlayerAlternateReference(player_id);
    await sendAffiliatePostback({
      player_id,
      type: 'ftd',
      jurisdiction: asText(jurisdiction),
      dpst: asText(amount),
      arCode: arCode ?? undefined,
    });
  }

  /**
   * The interface's other callbacks do nothing, as postbacks depend on events alone.
   */
  async onLogScreen(): Promise<void> {}
  async setUserId(): Promise<void> {}
  async setUserProperties(): Promise<void> {}
  async setUserProperty(): Promise<void> {}
}

export const affiliatePostbackAnalytics = new AffiliatePostbackAnalytics();
