/*
 * Each call sends one analytics event under a fixed name; only the chosen jurisdiction travels
 * along as a parameter.
 */
import { logEvent } from '@varantis/core-analytics';

export const trackSelectLocationJurisdictionSelected = (jurisdiction: string) =>
  logEvent({ name: 'select_location_jurisdiction_selected', parameters: { jurisdiction } });

export const trackCasinoSettingsViewed = () => logEvent({ name: 'casino_settings_viewed', parameters: {} });

export const trackPaymentsAndBankingViewed = () => logEvent({ name: 'payments_and_banking_viewed', parameters: {} });
