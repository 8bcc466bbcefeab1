/** The loyalty programme's pages. */
export type { TierBenefits } from './tierBenefits';
export type { PendingCredits } from './pendingCredits';
