/*
 * Reports failed self-service actions to monitoring under the account domain. The exported
 * functions each fix a metric and hand over to report, which turns the failure into an Error and
 * marks it as a broken business rule or as unexpected. Only profile and password updates can be
 * marked as the former.
 */
import type { NormalizedMfaError } from '@varantis/core-auth/mfa';
import { createEventContext, DOMAIN, monitoring } from '@varantis/core-monitoring';

/**
 * A thrown text such as "timeout" becomes an Error with that message; a real Error is kept as it
 * is, with its stack.
 */
const asError = (failure: unknown) => (failure instanceof Error ? failure : new Error(String(failure)));

interface ReportContext {
  flow?: string;
  step?: string;
  httpStatus?: number | null;
  globalId?: string | null;
}

/**
 * Context values that are null, undefined, empty or 0 are left out. Without the last argument the
 * result is "Failed-UnexpectedError".
 */
const report = (metric: string, failure: unknown, context: ReportContext, isBusinessRule = false) =>
  monitoring.captureError(asError(failure), {
    domain: DOMAIN.ACCOUNT,
    metric,
    result: isBusinessRule ? 'Failed-BusinessRules' : 'Failed-UnexpectedError',
    context: createEventContext(Object.fromEntries(Object.entries(context).filter(([, value]) => value ?? false))),
  });

export const UPDATE_LIMIT_REACHED = 'self-service-update-limit-reached';

/** The player has changed their details too often. */
export const isUpdateLimitReached = ({ status, bodyCode }: NormalizedMfaError): boolean =>
  status === 403 && bodyCode === UPDATE_LIMIT_REACHED;

export const reportProfileUpdateError = (
  failure: unknown,
  normalized: NormalizedMfaError,
  context: {
    flow: string;
    step: 'uniqueness_check' | 'profile_update' | 'profile_sync' | 'profile_merge';
    globalId?: string | null;
  },
) =>
  report(
    'self_service.profile_update_error',
    failure,
    { ...context, httpStatus: normalized.status },
    isUpdateLimitReached(normalized),
  );

/**
 * A status of 400 or 401 counts as a refusal by the rules; any other, or null when there is none,
 * counts as unexpected.
 */
export const reportPasswordUpdateError = (
  failure: unknown,
  context: { httpStatus: number | null; globalId?: string | null },
) =>
  report(
    'self_service.password_update_error',
    failure,
    context,
    context.httpStatus === 401 || context.httpStatus === 400,
  );

export const reportMergeDiscoveryError = (failure: unknown, context: { globalId?: string | null } = {}) =>
  report('merge_accounts.discovery_error', failure, context);

export const reportCloseAccountError = (failure: unknown, context: { step: string; globalId?: string | null }) =>
  report('close_account.error', failure, context);

export const reportReactivateAccountError = (failure: unknown, context: { globalId?: string | null } = {}) =>
  report('reactivate_account.error', failure, context);
