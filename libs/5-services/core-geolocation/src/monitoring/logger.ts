/*
 * Defines the logger that the location code writes to, and its link to monitoring: info becomes a
 * breadcrumb, error a captured error with a metric chosen by its cause. loggerFor wraps such a
 * logger to add a component's name, which ends up in the breadcrumb's name or the error's context.
 */
import { createEventContext, DOMAIN, monitoring } from '@varantis/core-monitoring';
import { GeoComplySDKError } from '../sdk/sdkErrors';
import { causeOf, type GeoComplianceErrorCause } from '../store/errors';

interface LogMeta {
  subsystem?: string;
}

export interface Logger {
  info(message: string, meta?: LogMeta): void;
  error(error: Error, meta?: LogMeta): void;
}

export const voidLogger: Logger = { info() {}, error() {} };

/** The logger of one component, which names itself in every entry. */
export const loggerFor = (subsystem: string, logger: Logger): Logger => ({
  // The wrapper sends its own subsystem and ignores any meta from the caller.
  info: (message) => logger.info(`[${subsystem}] ${message}`, { subsystem }),
  error: (error) => logger.error(error, { subsystem }),
});

/**
 * Keeps an Error as it is, with its stack, and turns any other thrown value into one.
 */
export const toError = (failure: unknown): Error => (failure instanceof Error ? failure : new Error(String(failure)));

/**
 * Typed by cause, so a new cause can't be added without a metric.
 */
const METRIC_BY_CAUSE: Record<GeoComplianceErrorCause, string> = {
  PERMISSION_DENIED: 'geocomply.permission_denied',
  NETWORK_UNREACHABLE: 'geocomply.network_unreachable',
  NOT_INITIALIZED: 'geocomply.not_initialized',
  ALREADY_INITIALIZED: 'geocomply.already_initialized',
  SOFTWARE_UNAVAILABLE: 'geocomply.software_unavailable',
  UNKNOWN: 'geocomply.unknown_error',
};

export const buildCoreMonitoringLogger = (instance: string): Logger => ({
  info(message, meta) {
    // For instance 'a' and subsystem 'b' the name is 'GeoComply:a:b'; without a subsystem it is
    // 'GeoComply:a'.
    const name = meta?.subsystem ? `GeoComply:${instance}:${meta.subsystem}` : `GeoComply:${instance}`;
    monitoring.recordBreadCrumb(name, { message, instance });
  },
  error(error, meta) {
    const errorCause = causeOf(error);
    // The SDK's error may be the one reported or its direct cause. If it is neither, its code and
    // retry flag stay undefined in the context.
    const sdkError = [error, error.cause].find((each) => each instanceof GeoComplySDKError);
    monitoring.captureError(error, {
      domain: DOMAIN.GEOLOCATION,
      metric: METRIC_BY_CAUSE[errorCause],
      result: 'Failed-UnexpectedError',
      context: createEventContext({
        instance,
        subsystem: meta?.subsystem ?? 'unknown',
        errorCause,
        errorName: error.name,
        sdkCode: sdkError?.code,
        sdkIsNeedRetry: sdkError?.isNeedRetry,
      }),
    });
  },
});
