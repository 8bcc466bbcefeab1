import { logEvent } from '@varantis/core-analytics';

/** A step of a flow, or a dialog of one, shows for the first time. */
export const trackFormFlow = (journey: string, screenName: string) =>
  logEvent({ name: 'form_flow', parameters: { journey, screen_name: screenName } });
