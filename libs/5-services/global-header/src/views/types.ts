import type { ActionButton } from '@varantis/ui/HeaderItem';
import type { ReactNode } from 'react';
import type { PageHeaderConfig } from '../pageHeader/types';

/** A header prepared for one kind of page, such as a league's. */
export interface HeaderLayer {
  id: string;
  config: PageHeaderConfig;
}

export interface GlobalHeaderStackProps {
  /** Absent until it is known. */
  balanceInDollars?: number;
  layers?: readonly HeaderLayer[];
  onDepositButtonPress?: () => void;
  depositButtonDisabled?: boolean;
  avatarStatus?: 'alert';
  actionButtons?: ActionButton[];
  rewardCredits?: number;
  /** Stands beside the logo in wide windows. Their layout places `PageTitleBand`. */
  desktopNavigation: ReactNode;
}
