import { toApiError } from '../api/errors';
import type { PaymentOption } from '../api/schemas';
import { assign, getState } from '../store/cashierState';
import { navigateWithoutHistory, openModal } from '../store/navigation';

/** The accounts take the place of the step that linked them: back from them lies the list of methods. */
export function showLinkedAccounts(bankAccounts: readonly PaymentOption[]): void {
  assign('aeropay', { bankAccounts });
  navigateWithoutHistory('AEROPAY_BANK_SELECTION');
}

/** The error of a deposit would lead a withdrawal to the deposit's methods. */
export async function showLinkError(thrown: unknown): Promise<void> {
  const { code, message } = await toApiError(thrown);
  const origin = getState().ui.entryPoint === 'WITHDRAWAL' ? 'withdrawal_connect' : 'deposit';
  openModal({ type: 'CASHIER_ERROR', data: { code, message, origin } });
}
