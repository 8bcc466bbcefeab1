import type { TransferRecord } from './transferApi';

/** What to say while the money is still on its way. The ledger may have better words. */
export const movingTexts = (error: TransferRecord['error']) => ({
  title: error?.title || 'We are working on your balance',
  message: error?.message || "Don't worry, your balance is being updated.",
});
