/*
 * Defines the errors of a launch and two helpers for failed requests. One helper pulls the
 * casino's own error code out of a failed response, and the other reports an error with its
 * details and throws it on. Each class sets `name` explicitly, and `logAndThrow` reports that name
 * as the error type.
 */
import { reportError } from '@varantis/casino-bridge/runner';
import { createErrorContext } from '@varantis/core-monitoring';
import { ResponseNotOKError, RequestFailedError } from '@varantis/core-networking';

export class AuthTimeoutError extends Error {
  override name = 'AuthTimeoutError';
  constructor() {
    super('Auth check timed out');
  }
}

export class GeoTimeoutError extends Error {
  override name = 'GeoTimeoutError';
  constructor() {
    super('Geo check timed out');
  }
}

export class SafeguardsMissingError extends Error {
  override name = 'SafeguardsMissingError';
  constructor() {
    super('The checks that protect the player are not running');
  }
}

/** A launch that lacks what it can't do without. */
export class MissingContextError extends Error {
  override name = 'MissingContextError';
  constructor(field: string) {
    super(`Missing required context field: ${field}`);
  }
}

/** The casino refused to open the game. */
export class LauncherError extends Error {
  /**
   * The message holds only the code. The casino's own text, if there is one, has to be read from
   * `errorMessage`.
   */
  override name = 'LauncherError';
  constructor(
    readonly errorCode: string,
    readonly errorMessage?: string,
  ) {
    super(`Launcher error: ${errorCode}`);
  }
}

export class SchemaValidationError extends Error {
  override name = 'SchemaValidationError';
  constructor(what: string) {
    super(`Invalid ${what} response`);
  }
}

export class MissingIGEDepositConfigError extends Error {
  override name = 'MissingIGEDepositConfigError';
  constructor() {
    super('IGE enabled but componentMap.DepositView is null — register a deposit component before feature creation.');
  }
}

export class BrandDeepLinksConfigError extends Error {
  override name = 'BrandDeepLinksConfigError';
  constructor(readonly brands: readonly string[]) {
    super(`Brand exclusivity: missing brandDeepLinks config for: ${brands.join(', ')}`);
  }
}

/** The casino's services say why they refuse in the body, whatever the status. */
export async function extractApiErrorBody(error: unknown): Promise<{ errorCode: string; errorMessage: string } | null> {
  // Only this error carries a response to read; for anything else there is no body, hence null.
  if (!(error instanceof ResponseNotOKError)) return null;
  try {
    // A response body can be read only once, so a clone is read and the original stays readable
    // for whoever handles the error next.
    const body = (await error.response.clone().json()) as { errorCode?: unknown; errorMessage?: unknown };
    // Compared with null and undefined rather than by truthiness: a code of 0 still counts and
    // becomes `'0'`.
    if (body.errorCode === undefined || body.errorCode === null) return null;
    return { errorCode: String(body.errorCode), errorMessage: String(body.errorMessage ?? '') };
  } catch {
    // A body that isn't JSON holds no code, so the caller goes on with the original error.
    return null;
  }
}

/**
 * The `never` return type lets the compiler treat a call as the end of its path. The same error
 * object is thrown again, so checks by class still work further up.
 */
export function logAndThrow(error: unknown, metric: string, extra: Record<string, unknown> = {}): never {
  // `extra` comes after `errorType` and can replace it, but the status and network fields set
  // below win over `extra`.
  const context: Record<string, unknown> = {
    errorType: error instanceof Error ? error.name : 'Unknown',
    ...extra,
  };
  if (error instanceof ResponseNotOKError) {
    context.statusCode = error.response.status;
    context.statusText = error.response.statusText;
  }
  if (error instanceof RequestFailedError) Object.assign(context, { isNetworkError: true, message: error.message });
  if (error instanceof Error && error.cause) context.cause = createErrorContext(error.cause);
  reportError(error, metric, context);
  throw error;
}
