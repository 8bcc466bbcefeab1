import { ResponseNotOKError } from '@varantis/core-networking';

import { CashoutAPIErrorResponseSchema, type CashoutError } from './records';

const UNNAMED = 'Cash Out failed';

/** "api": the back-end said no, and why. */
export type CashoutFailure =
  | { type: 'api'; message: string; errors: CashoutError[]; newValue?: number }
  | { type: 'network'; message: string };

export async function parseCashoutError(error: unknown): Promise<CashoutFailure> {
  if (error instanceof ResponseNotOKError) {
    const body: unknown = await error.response
      .clone()
      .json()
      .catch(() => undefined);
    const parsed = CashoutAPIErrorResponseSchema.safeParse(body);
    const errors = parsed.data?.errors ?? [];
    const newValue = errors[0]?.details?.newValue ?? undefined;
    // A gateway that gives up writes errors as well, but an offer comes only with a refusal.
    if (parsed.success && (error.response.status < 500 || newValue !== undefined)) {
      return { type: 'api', message: errors[0]?.message || UNNAMED, errors, newValue };
    }
  }
  return { type: 'network', message: error instanceof Error ? error.message : UNNAMED };
}
