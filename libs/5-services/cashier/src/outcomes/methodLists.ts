import { brandCode } from '@varantis/core-buildtime-config';
import { z } from 'zod';
import { cashierApi } from '../api/cashierApi';
import { getApiContextOrThrow } from '../api/context';
import type { PaymentOption } from '../api/schemas';
import { resolveAPIBrand } from '../methods/resolveAPIBrand';
import { getState } from '../store/cashierState';

// Which saved methods the service lists tells what became of a change to them.

export const MethodListSchema = z.enum(['deposit', 'withdrawal']);
type MethodList = z.infer<typeof MethodListSchema>;

/** The list that the player has before them. */
export const getShownList = (): MethodList => (getState().ui.entryPoint === 'WITHDRAWAL' ? 'withdrawal' : 'deposit');

export async function readMethodList(list: MethodList): Promise<PaymentOption[]> {
  const read = list === 'withdrawal' ? cashierApi.getWithdrawalMethods : cashierApi.getDepositMethods;
  return (await read(getApiContextOrThrow(), resolveAPIBrand(brandCode))).paymentOptions;
}
