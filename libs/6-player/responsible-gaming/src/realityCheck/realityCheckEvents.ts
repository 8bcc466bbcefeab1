/*
 * Reports changed reminder intervals and shown reminders to the responsible gaming analytics.
 */
import { trackResponsibleGaming } from '../analytics';

/** In minutes. */
export const trackRealityCheckSet = (previous: number, next: number): void =>
  trackResponsibleGaming('reality_check_set', { parameters: { previous_interval: previous, new_interval: next } });

/**
 * Takes the interval in minutes and the stake in dollars, so a total in cents must be converted
 * first.
 */
export const trackRealityCheckPopupTriggered = (interval: number, sessionSeconds: number, dollars: number): void =>
  trackResponsibleGaming('reality_check_popup_triggered', {
    parameters: { interval, session_duration: sessionSeconds, amount_wagered: dollars },
  });
