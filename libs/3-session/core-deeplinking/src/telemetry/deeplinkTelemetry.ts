/*
 * Reports the course of a link to monitoring: received, then resolved, suppressed or failed,
 * besides errors and the time taken. Each report has a metric of the deeplinking domain, and paths
 * go through withoutSecrets before they are sent. Only resolved and failed links carry a result.
 */
import { createEventContext, DOMAIN, monitoring } from '@varantis/core-monitoring';
import { withoutSecrets } from '../links/withoutSecrets';

const DEEPLINK_METRICS = {
  RECEIVED: 'deeplink.received',
  RESOLVED: 'deeplink.resolved',
  SUPPRESSED: 'deeplink.suppressed',
  FAILED: 'deeplink.failed',
  ERROR: 'deeplink.error',
  RESOLUTION_TIME: 'deeplink.resolution_time',
} as const;

export type SuppressionReason =
  | 'dev_client_intent'
  | 'payment_callback_suppressed'
  | 'retail_mode_web_handoff'
  | 'registration_on_initial_launch';

const LONGEST = 500;
const domain = DOMAIN.DEEPLINKING;

/**
 * Secrets are taken out before the cut, so withoutSecrets sees the whole path and not a broken
 * end. A shown path of 620 characters becomes its first 500 and "...".
 */
function cut(path: string): string {
  const shown = withoutSecrets(path);
  return shown.length > LONGEST ? `${shown.slice(0, LONGEST)}...` : shown;
}

export function trackDeeplinkReceived(path: string, source: string): void {
  const context = createEventContext({ path: cut(path), source });
  monitoring.captureUserEvent({ domain, metric: DEEPLINK_METRICS.RECEIVED, context });
}

export function trackDeeplinkResolved(report: {
  originalPath: string;
  resolvedPath: string;
  target: string | null;
  wasMapped: boolean;
  source: string;
}): void {
  const context = createEventContext({
    originalPath: cut(report.originalPath),
    resolvedPath: withoutSecrets(report.resolvedPath),
    target: report.target ?? 'unknown',
    wasMapped: report.wasMapped,
    source: report.source,
  });
  monitoring.captureUserEvent({ domain, metric: DEEPLINK_METRICS.RESOLVED, result: 'Success', context });
}

interface Refusal<Reason extends string> {
  originalPath: string;
  reason: Reason;
  source: string;
}

const refusalContext = ({ originalPath, reason, source }: Refusal<string>) =>
  createEventContext({ originalPath: cut(originalPath), reason, source });

/**
 * Reasons are limited to the listed ones here, while trackDeeplinkFailed takes any text.
 */
export function trackDeeplinkSuppressed(report: Refusal<SuppressionReason>): void {
  const context = refusalContext(report);
  monitoring.captureUserEvent({ domain, metric: DEEPLINK_METRICS.SUPPRESSED, context });
}

export function trackDeeplinkFailed(report: Refusal<string>): void {
  const context = refusalContext(report);
  monitoring.captureUserEvent({ domain, metric: DEEPLINK_METRICS.FAILED, result: 'Failure', context });
}

export function trackDeeplinkError(error: unknown, path: string, source: string): void {
  const context = createEventContext({ path: cut(path), source });
  // Anything can be thrown, so a value that is no Error is wrapped: "x" becomes Error("x").
  const reported = error instanceof Error ? error : new Error(String(error));
  monitoring.captureError(reported, { domain, metric: DEEPLINK_METRICS.ERROR, context });
}

/**
 * Start and end must name the same metric. The source is given only here, the resolved path only
 * at the end.
 */
export function startDeeplinkTiming(source: string): void {
  monitoring.startTiming(DEEPLINK_METRICS.RESOLUTION_TIME, { domain, source });
}

export function endDeeplinkTiming(resolvedPath: string | null): void {
  // A null path is reported as the text "null".
  const shown = resolvedPath === null ? 'null' : withoutSecrets(resolvedPath);
  monitoring.endTiming(DEEPLINK_METRICS.RESOLUTION_TIME, { resolvedPath: shown });
}
