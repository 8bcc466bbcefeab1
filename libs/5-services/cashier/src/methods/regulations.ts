/** By jurisdiction, where one limits how many methods a player may use. */
export const QUOTA_REGULATIONS: Record<string, { windowLabel: string; methodLabel: string }> = {
  pa: { windowLabel: '72 hours', methodLabel: 'Debit Cards and Bank Accounts' },
};

export const METHOD_SINGULAR_LABELS: Record<string, string> = {
  Cards: 'debit card',
  'Online Banking': 'bank account',
};

/** By jurisdiction, where one limits the deposits of a day. */
export const DAILY_DEPOSIT_REGULATIONS: Record<string, { effectiveDate?: string }> = {
  co: { effectiveDate: 'August 12, 2026' },
};
