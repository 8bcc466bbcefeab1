/*
 * Turns a form's data and the chosen method into the instrument that a deposit request carries. A
 * saved method is named by its id, with values only where valuesOf has some; otherwise the form's
 * type picks the shape. Nothing is read from the store, so the caller passes the jurisdiction and
 * the choice to save.
 */
import { isCanadianRegion } from '@varantis/core-jurisdiction';
import type { DepositInstrument } from '../../api/schemas';
import type { CashierMethod } from '../../methods/types';
import { assertUnreachable } from '../../reports/capture';

/** What a form knows of how the player pays. A card is known by its provider's token only. */
export type DepositFormData =
  | { type: 'card'; ccTempToken: string; billingZip: string }
  | { type: 'paypal'; signPayPalBillingAgreement: boolean; userPaymentOptionId?: string }
  | { type: 'venmo'; venmoNonce: string; venmoDeviceData: string }
  | { type: 'ibt'; userPaymentOptionId?: string }
  | { type: 'paynearme' }
  | { type: 'saved'; userPaymentOptionId: string; cvv?: string; billingZip?: string };

type StoredValues = Extract<DepositInstrument, { method: 'stored' }>['values'];

/**
 * Extras for a saved method: a card's cvv, or whether PayPal was signed. A zip goes only along
 * with a cvv, so a saved card without one gets undefined.
 */
function valuesOf(formData: DepositFormData, { type }: CashierMethod): StoredValues {
  if (type === 'Cards' && formData.type === 'saved' && formData.cvv) {
    const { cvv, billingZip } = formData;
    return { cvv, ...(billingZip && { billingZip }) };
  }
  if (type === 'PayPal' && formData.type === 'paypal') return { signed: formData.signPayPalBillingAgreement };
  return undefined;
}

/**
 * The region ON, for example, gives CAN.
 */
const countryOf = (jurisdictionCode: string) => (isCanadianRegion(jurisdictionCode) ? 'CAN' : 'USA');

/** How the payments service is told what pays. */
export function buildDepositInstrument(
  formData: DepositFormData,
  method: CashierMethod,
  jurisdictionCode: string,
  save: boolean,
): DepositInstrument {
  // Has to stand before the switch, whose saved case throws.
  if (method.isSaved) {
    const values = valuesOf(formData, method);
    // A method whose identifier is null is named by its id.
    return { method: 'stored', id: method.identifier || method.id || '', ...(values && { values }) };
  }
  // Undefined spreads to nothing, so the key is left out altogether.
  const provider = method.provider && { provider: method.provider };
  switch (formData.type) {
    case 'card': {
      const { ccTempToken, billingZip } = formData;
      return { method: 'Cards', ccTempToken, save, billingZip, ...provider };
    }
    case 'paypal':
      return { method: 'PayPal', signed: formData.signPayPalBillingAgreement, save, ...provider };
    case 'venmo':
      return {
        method: 'Venmo',
        nonce: formData.venmoNonce,
        deviceData: formData.venmoDeviceData,
        save,
        ...provider,
      };
    case 'ibt':
      return { method: 'Online Banking', country: countryOf(jurisdictionCode), save, ...provider };
    case 'paynearme':
      return { method: 'PayNearMe', save, ...provider };
    case 'saved': {
      const message = 'Cannot build a stored deposit instrument: selected method is not saved';
      assertUnreachable({ message });
      throw new Error(message);
    }
  }
}
