/*
 * Translates refunds and withdrawals between the cashier's own shapes and the payments service's
 * payloads. The cashier API passes a request through one function before sending it and the answer
 * through another.
 */
import type {
  RefundRequestPayload,
  RefundResponsePayload,
  WithdrawalRequestPayload,
  WithdrawalResponsePayload,
} from './schemas';

export interface RefundRequest {
  paymentReference: string;
  /** In cents. */
  amountToRefund: number;
  currency: string;
  universe?: string;
}

interface RefundResult {
  paymentMethod: string;
  paymentDescription?: string | null;
  refundedAmount: number;
  ppStatus: 'Approved' | 'Declined';
  refundTxId?: string | null;
}

export interface WithdrawalRequest {
  /** In cents and below zero: what leaves the account. */
  amount: { amount: number; currency: string };
  brand: string;
  paymentInstrumentId: string;
  deviceTransactionId: string;
}

/**
 * Not rejected doesn't mean done: with an `mfaId` the withdrawal still waits.
 */
export interface WithdrawalResult {
  isRejected: boolean;
  /** The code that the player must enter first. */
  mfaId?: string;
}

/**
 * The sign is dropped: -2500 and 2500 both ask for 2500 cents.
 */
export const toRefundRequestPayload = (request: RefundRequest): RefundRequestPayload => ({
  amount: { value: Math.abs(request.amountToRefund), currency: request.currency },
  payment: { reference: request.paymentReference, universe: request.universe ?? '' },
});

/**
 * The amount comes from the request, as approval is all that is read from the answer for it: 2500
 * gives 2500 when approved, and 0 with any other status.
 */
export function parseRefundResponse(response: RefundResponsePayload, amountToRefund: number): RefundResult {
  const isApproved = response.status === 'approved';
  return {
    paymentMethod: response.method,
    paymentDescription: response.description,
    refundedAmount: isApproved ? Math.abs(amountToRefund) : 0,
    ppStatus: isApproved ? 'Approved' : 'Declined',
    refundTxId: response.refundId,
  };
}

/**
 * `deviceTransactionId` is sent as the reference, so it must stay the same when the withdrawal is
 * sent again with a code's id.
 */
export const v1ToV2RequestPayloadNormalizer = (request: WithdrawalRequest): WithdrawalRequestPayload => ({
  amount: { currency: request.amount.currency, value: Math.abs(request.amount.amount) },
  brand: request.brand,
  paymentInstrumentId: request.paymentInstrumentId,
  reference: request.deviceTransactionId,
});

export const v2ToV1ResponsePayloadNormalizer = ({ status, mfaId }: WithdrawalResponsePayload): WithdrawalResult => ({
  // Held for a code that nobody can name, it was not accepted either.
  isRejected: status === 'rejected' || (status === 'requiresMfa' && !mfaId),
  ...(status === 'requiresMfa' && mfaId && { mfaId }),
});
