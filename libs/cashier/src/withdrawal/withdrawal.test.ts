/*
 * Checks four small conversions through their results alone: a typed amount into a request, an
 * answer without a code's name into a refusal, a stored number into a phone for codes, and a
 * deposit's description into a label. The tests share nothing but the fixed order fields.
 */
import { getRefundDisplayLabel } from '../refunds/getRefundDisplayLabel';
import { v2ToV1ResponsePayloadNormalizer } from '../api/converters';
import { buildWithdrawalRequest } from './buildWithdrawalRequest';
import { toPushPhone } from './mfa/toPushPhone';

const order = { currency: 'CAD', brand: 'vrn', paymentInstrumentId: 'upo', deviceTransactionId: 'w1' };

it('withdraws what the player typed, below zero, and never a negative nothing', () => {
  expect(buildWithdrawalRequest({ ...order, amountCents: 2500 })).toEqual({
    brand: 'vrn',
    paymentInstrumentId: 'upo',
    deviceTransactionId: 'w1',
    amount: { amount: -2500, currency: 'CAD' },
  });
  // Negating 0 in JavaScript gives -0, and toBe tells -0 from 0, so a plain sign change would fail
  // here.
  expect(buildWithdrawalRequest({ ...order, amountCents: 0 }).amount.amount).toBe(0);
});

it('takes a withdrawal that waits for a code without a name for refused', () => {
  expect(v2ToV1ResponsePayloadNormalizer({ status: 'requiresMfa' })).toEqual({ isRejected: true });
});

// Ten digits gain +1, a longer number only the plus, and an empty one gives null instead of a bare
// plus.
it.each([
  ['(601) 555-0123', '+16015550123'],
  ['447700900123', '+447700900123'],
  ['', null],
])('sends codes for "%s" to %s', (stored, phone) => expect(toPushPhone(stored)).toBe(phone));

it.each([
  ['Visa', 'Visa **1881', 'Visa **1881'],
  ['Venmo', 'Venmo @rhea', '@rhea'],
  ['Venmo', '@rhea', '@rhea'],
  ['Online Banking', 'Deposit of $5', 'Online Banking'],
  ['Online Banking', 'Online Banking Checking', 'Checking'],
  ['PayNearMe', 'Store 12', 'PayNearMe'],
])('calls a refundable %s deposit "%s" %s', (method, description, label) =>
  expect(getRefundDisplayLabel(method, description)).toBe(label),
);
