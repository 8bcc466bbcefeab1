import type { ReactNode } from 'react';

import { useLeaderboardsService } from './service';

interface WhereOfferedProps {
  /** Names the caller in reports. */
  source: string;
  children: ReactNode;
}

/** Nothing where there is no casino: its boards would be waited for without an end. */
export const WhereOffered = ({ source, children }: WhereOfferedProps) =>
  useLeaderboardsService(source).service ? children : null;
