/*
 * Reports limit changes and the steps of a reaffirmation to analytics. Changed limits are first
 * turned into plain events, with amounts converted from the units of the form, and then sent one
 * by one. A reaffirmation error goes to monitoring as well.
 */
import { logEvent } from '@varantis/core-analytics';
import { DOMAIN, monitoring } from '@varantis/core-monitoring';

import { trackResponsibleGaming } from '../analytics';
import { NO_LIMIT, type AllLimitChanges, type LimitFormValues } from './limitForm';

const RG_LIMIT_EVENTS = {
  depositLimitSet: 'deposit_limit_set',
  wagerLimitSet: 'wager_limit_set',
  lossLimitSet: 'loss_limit_set',
  singleWagerLimitSet: 'single_wager_limit_set',
  sessionLimitSet: 'session_limit_set',
  reaffirmationShown: 'limit_reaffirmation_shown',
  reaffirmationConfirmed: 'limit_reaffirmation_confirmed',
  reaffirmationRejected: 'limit_reaffirmation_rejected',
  reaffirmationError: 'limit_reaffirmation_error',
} as const;

interface LimitSetEvent {
  name: string;
  /** Dollars, or hours; 0 stands for no limit. */
  parameters: { previous_value: number; new_value: number; period?: string };
}

/**
 * Nothing entered, no limit chosen and text that is no finite number all give 0, so NaN never
 * reaches an event.
 */
function amountOf(value: string | undefined): number {
  const amount = !value || value === NO_LIMIT ? 0 : Number(value);
  return Number.isFinite(amount) ? amount : 0;
}

/**
 * Builds one event for each changed period and sends nothing itself. A daily deposit limit going
 * from "" to "5000" gives previous_value 0, new_value 50 and period "daily".
 */
export function buildChangedLimitSetEvents(changes: AllLimitChanges, initialValues: LimitFormValues): LimitSetEvent[] {
  const eventsOf = (group: keyof LimitFormValues, name: string, hasPeriod = true) =>
    Object.entries(changes[group]).map(([period, value]): LimitSetEvent => {
      const before = (initialValues[group] as Record<string, string>)[period];
      const isSingle = period === 'perwager';
      // Cents are divided by 100. Single wagers are in dollars and login time is in hours, so both
      // stay as they are.
      const unit = isSingle || !hasPeriod ? 1 : 100;
      const parameters = { previous_value: amountOf(before) / unit, new_value: amountOf(value) / unit };
      // The single wager sits in the wager group but has an event name of its own, and no period,
      // so it has to be picked out before the name of the group is used.
      if (isSingle) return { name: RG_LIMIT_EVENTS.singleWagerLimitSet, parameters };
      return { name, parameters: hasPeriod ? { ...parameters, period } : parameters };
    });
  return [
    ...eventsOf('depositLimits', RG_LIMIT_EVENTS.depositLimitSet),
    ...eventsOf('wagerLimits', RG_LIMIT_EVENTS.wagerLimitSet),
    ...eventsOf('lossLimits', RG_LIMIT_EVENTS.lossLimitSet),
    ...eventsOf('loginLimits', RG_LIMIT_EVENTS.sessionLimitSet, false),
  ];
}

/**
 * The initial values must be those from before the change, or previous_value would repeat the new
 * one.
 */
export const trackChangedLimitSetEvents = (changes: AllLimitChanges, initialValues: LimitFormValues): void =>
  buildChangedLimitSetEvents(changes, initialValues).forEach(({ name, parameters }) =>
    trackResponsibleGaming(name, { parameters }),
  );

export const trackReaffirmationShown = (): void => trackResponsibleGaming(RG_LIMIT_EVENTS.reaffirmationShown);
export const trackReaffirmationConfirmed = (): void => trackResponsibleGaming(RG_LIMIT_EVENTS.reaffirmationConfirmed);
export const trackReaffirmationRejected = (): void => trackResponsibleGaming(RG_LIMIT_EVENTS.reaffirmationRejected);
/**
 * The event and the captured error carry the same name, so the two can be matched.
 */
export function trackReaffirmationError(error: Error): void {
  const name = RG_LIMIT_EVENTS.reaffirmationError;
  logEvent({ name });
  monitoring.captureError(error, { domain: DOMAIN.RESPONSIBLE_GAMING, metric: name });
}
