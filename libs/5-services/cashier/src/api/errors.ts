import { isUnanswered, RequestFailedError, ResponseNotOKError } from '@varantis/core-networking';
import { PaymentRefusalSchema } from './schemas';

/** What screens and modals show of a failure. */
export interface CashierApiError {
  /** "NETWORK_ERROR", "UNKNOWN", "HTTP_" and a status, or the code that the service sent. */
  code: string | number;
  message: string;
  title?: string;
}

export class CashierError extends Error {
  constructor(
    readonly code: string,
    message: string,
  ) {
    super(message);
  }
}

async function refusalOf({ response }: ResponseNotOKError): Promise<CashierApiError> {
  const body: unknown = await response
    .clone()
    .json()
    .catch(() => undefined);
  const refusal = PaymentRefusalSchema.safeParse(body);
  if (!refusal.success) return { code: `HTTP_${response.status}`, message: response.statusText };
  const { code, message, title } = refusal.data;
  return { code, message, ...(title && { title }) };
}

/** Takes whatever was thrown, and never fails itself. */
export async function toApiError(thrown: unknown): Promise<CashierApiError> {
  if (thrown instanceof CashierError) return { code: thrown.code, message: thrown.message };
  if (thrown instanceof ResponseNotOKError) return refusalOf(thrown);
  if (thrown instanceof RequestFailedError) {
    return { code: 'NETWORK_ERROR', message: 'Unable to connect. Please check your connection and try again.' };
  }
  if (thrown instanceof Error) return { code: 'UNKNOWN', message: thrown.message };
  return { code: 'UNKNOWN', message: 'An unexpected error occurred' };
}

/**
 * Whether nothing came of a request that has its outcome: it was never sent on, or the service's record shows none
 * after its full time. The player needs no more than that, whatever the error says.
 */
export const hasNeverArrived = (thrown: unknown): boolean =>
  thrown instanceof RequestFailedError || isUnanswered(thrown);

/** Without words from the service there is only a status, such as "Internal Server Error". */
export const isForPlayers = (code: string | number | undefined): boolean => !String(code).startsWith('HTTP_');
