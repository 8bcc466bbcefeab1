import type { EmailPreferences } from '@varantis/account-flow/emailPreferences';

export interface CascadeAction {
  type: 'TAP_MASTER_OPT_OUT' | 'TAP_MARKETING' | 'TAP_ACCOUNT_ACCESS';
  /** What the player asks for. */
  next: boolean;
}

/** Who opts out of everything gets no marketing mail, and who asks for marketing has not opted out. */
export function cascadeReducer(record: EmailPreferences, { type, next }: CascadeAction): EmailPreferences {
  switch (type) {
    case 'TAP_MASTER_OPT_OUT':
      return { ...record, hasOptedOutAllMarketing: next, ...(next && { emailMarketingActivated: false }) };
    case 'TAP_MARKETING':
      return { ...record, emailMarketingActivated: next, ...(next && { hasOptedOutAllMarketing: false }) };
    case 'TAP_ACCOUNT_ACCESS':
      return { ...record, emailLoginActivated: next };
  }
}
