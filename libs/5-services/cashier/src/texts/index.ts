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
