const WARNINGS = {
  CASHIER_DISABLED: 'Withdrawals and Deposits are cash only at this time',
  CANNOT_WITHDRAW_AND_CANNOT_DEPOSIT: 'Withdrawals and deposits are currently disabled',
  CANNOT_DEPOSIT: 'Deposits are currently disabled',
  CANNOT_WITHDRAW: 'Withdrawals are currently disabled',
};

/** What the account says above its payments; nothing when the player may do both. */
export function getAccountWarningBannerMessage(
  { canDeposit, canWithdraw }: { canDeposit: boolean; canWithdraw: boolean },
  isCashierDisabled: boolean,
): string | null {
  if (isCashierDisabled) return WARNINGS.CASHIER_DISABLED;
  if (canDeposit) return canWithdraw ? null : WARNINGS.CANNOT_WITHDRAW;
  return canWithdraw ? WARNINGS.CANNOT_DEPOSIT : WARNINGS.CANNOT_WITHDRAW_AND_CANNOT_DEPOSIT;
}

const CARD_FIELD_ERRORS = new Map([
  ['numberEmpty', 'Card number is required'],
  ['creditCardInvalid', 'Please enter a valid card number'],
  ['expiryEmpty', 'Expiry date is required'],
  ['expiryInvalid', 'Enter a valid MM/YY'],
  ['cvvEmpty', 'CVV is required'],
  ['cvvInvalid', 'Enter a valid CVV'],
  ['holderNameEmpty', 'Cardholder name is required'],
  ['holderNameInvalid', 'Please enter a valid name'],
]);

/** For the codes by which the card provider's fields tell what is wrong. */
export const mapNuveiError = (code: string): string => CARD_FIELD_ERRORS.get(code) ?? 'Invalid input';
