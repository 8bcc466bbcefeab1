import { isCoolingOff$ } from '@varantis/cashier/open';
import { getBrandWords } from '@varantis/core-buildtime-config';
import { PageNotice, type PageNoticeProps } from '@varantis/sportsbook-shared/pageNotice';
import { useValue } from '@varantis/state';
import type { ReactNode } from 'react';

/** A page of offers. In a cool-off or an exclusion there are none: it says why, and starts nothing. */
export const PlayGate = ({ children, action }: Pick<PageNoticeProps, 'action'> & { children: ReactNode }) =>
  useValue(isCoolingOff$) ? (
    <PageNotice
      icon="ui_time_out"
      title="You’re taking a break"
      description={`There are no offers or games for you while ${getBrandWords().gerund} and deposits are on hold.`}
      action={action}
    />
  ) : (
    children
  );
