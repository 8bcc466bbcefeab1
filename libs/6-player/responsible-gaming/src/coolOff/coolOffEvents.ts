/*
 * Names the events of a cool-off and reports them through `trackResponsibleGaming`, which uses the
 * same name as the metric. Only the one for a cool-off that has been set carries a result.
 */
import { trackResponsibleGaming } from '../analytics';

const COOL_OFF_EVENTS = {
  start: 'cool_off_start',
  set: 'cool_off_set',
  extensionShown: 'cool_off_extension_shown',
  extensionConfirmed: 'cool_off_extension_confirmed',
  extensionRejected: 'cool_off_extension_rejected',
} as const;

type Period = string | number;

export const trackCoolOffStart = (period: Period): void =>
  trackResponsibleGaming(COOL_OFF_EVENTS.start, { parameters: { period } });
/**
 * `useCreateCoolOff` calls this once the change is done, with the bare number of days: "P7D"
 * arrives as 7.
 */
export const trackCoolOffSuccess = (period: Period): void =>
  trackResponsibleGaming(COOL_OFF_EVENTS.set, { parameters: { period }, result: 'Success' });
export const trackCoolOffExtensionShown = (): void => trackResponsibleGaming(COOL_OFF_EVENTS.extensionShown);
export const trackCoolOffExtensionConfirmed = (period: Period): void =>
  trackResponsibleGaming(COOL_OFF_EVENTS.extensionConfirmed, { parameters: { period } });
export const trackCoolOffExtensionRejected = (): void => trackResponsibleGaming(COOL_OFF_EVENTS.extensionRejected);
