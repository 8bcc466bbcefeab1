/** The largest amount comes with each way to pay. */
export const DEPOSIT_MIN_CENTS = 500;
export const WITHDRAWAL_MIN_CENTS = 100;
