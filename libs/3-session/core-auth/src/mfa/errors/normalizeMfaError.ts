import { AuthServiceLoginError } from '../../errors/authErrors';
import { extractRetryAfterSeconds, rateLimitDetail } from './rateLimitDetails';

export interface NormalizedMfaError {
  /** Null when no HTTP status is known. */
  status: number | null;
  message: string;
  /** The `code` of the error body, as the platform sent it. */
  bodyCode: unknown;
  /** As it arrived: a time in a form of the platform's choosing. */
  blockedUntil: unknown;
  retryAfterSeconds: number | null;
  original: unknown;
}

type Told = Pick<NormalizedMfaError, 'status' | 'message' | 'bodyCode'>;
type ErrorRecord = Record<string, unknown>;

const asRecord = (value: unknown): ErrorRecord =>
  value !== null && typeof value === 'object' ? (value as ErrorRecord) : {};
const statusOf = (value: unknown): number | null => (typeof value === 'number' ? value : null);

function asText(value: unknown): string {
  try {
    return String(value);
  } catch {
    return '';
  }
}

function tell(error: unknown): Told {
  if (error instanceof AuthServiceLoginError) {
    const { payload } = error;
    return {
      status: payload?.status ?? error.status ?? null,
      message: payload?.displaySubtext ?? payload?.displayMessage ?? error.message,
      bodyCode: payload?.code ?? null,
    };
  }
  const record = asRecord(error);
  const bodyCode = asRecord(record.body).code;
  if ('response' in record) {
    return {
      status: statusOf(asRecord(record.response).status),
      message: error instanceof Error ? error.message : asText(error),
      bodyCode: bodyCode ?? asRecord(record.data).code ?? null,
    };
  }
  if ('status' in record) {
    const message = record.message ? asText(record.message) : `HTTP ${asText(record.status)}`;
    return { status: statusOf(record.status), message, bodyCode: bodyCode ?? null };
  }
  return { status: null, message: error instanceof Error ? error.message : asText(error), bodyCode: null };
}

/** One record for every way in which a step of a code check can fail. Never fails itself. */
export const normalizeMfaError = (error: unknown): NormalizedMfaError => ({
  ...tell(error),
  blockedUntil: rateLimitDetail(error, 'blockedUntil'),
  retryAfterSeconds: extractRetryAfterSeconds(error),
  original: error,
});
