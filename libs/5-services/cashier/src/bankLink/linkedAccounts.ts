import { toApiError } from '../api/errors';
import type { PaymentOption } from '../api/schemas';
import { getAeropayContext, trackAeropayEvent } from '../reports/analytics';
import { assign, getState } from '../store/cashierState';
import { goBack, navigate, navigateWithoutHistory, openModal, setAeropayToken } from '../store/navigation';

const report = (name: string, errorMessage?: string): void =>
  trackAeropayEvent(name, { ...getAeropayContext(), errorMessage });

export function showWidget(token: string): void {
  report('aerosync_opened');
  setAeropayToken(token);
  navigate('AEROPAY_WIDGET');
}

export function showCodeEntry(): void {
  report('aeropay_code_requested');
  navigate('AEROPAY_CODE_ENTRY');
}

/** The accounts take the place of the step that linked them: back from them lies the list of methods. */
export function showLinkedAccounts(linked: readonly PaymentOption[]): void {
  report('aeropay_linked');
  // The provider's page names only the new ones; a code may bring accounts that are listed already.
  const earlier = getState().aeropay.bankAccounts.filter(({ id }) => linked.every((account) => account.id !== id));
  assign('aeropay', { bankAccounts: [...earlier, ...linked] });
  // Another account was added from there.
  if (getState().ui.viewHistory.at(-1) === 'AEROPAY_BANK_SELECTION') goBack();
  else navigateWithoutHistory('AEROPAY_BANK_SELECTION');
}

/** The error of a deposit would lead a withdrawal to the deposit's methods. */
export async function showLinkError(thrown: unknown): Promise<void> {
  const { code, message } = await toApiError(thrown);
  report('aeropay_failed', message);
  const origin = getState().ui.entryPoint === 'WITHDRAWAL' ? 'withdrawal_connect' : 'deposit_connect';
  openModal({ type: 'CASHIER_ERROR', data: { code, message, origin } });
}
