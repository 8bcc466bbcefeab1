import { logEvent } from '@varantis/core-analytics';

/** The switch that the player tapped, never one that followed it. */
export const trackDirectTap = (location: string, next: boolean) =>
  logEvent({
    name: 'cta_click',
    parameters: { cta_text: next ? 'toggle on' : 'toggle off', location, component: 'notification preferences' },
  });
