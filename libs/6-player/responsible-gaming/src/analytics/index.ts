import { logEvent } from '@varantis/core-analytics';
import { createEventContext, DOMAIN, monitoring, type MonitoringResult } from '@varantis/core-monitoring';

interface EventDetails {
  parameters?: Record<string, unknown>;
  /** The event's name unless given. */
  metric?: string;
  result?: MonitoringResult;
}

/** Tells analytics and monitoring alike, as the regulator's reports need both. */
export function trackResponsibleGaming(name: string, { parameters, metric = name, result }: EventDetails = {}): void {
  logEvent({ name, parameters });
  monitoring.captureUserEvent({
    domain: DOMAIN.RESPONSIBLE_GAMING,
    metric,
    result,
    context: parameters && createEventContext(parameters),
  });
}
