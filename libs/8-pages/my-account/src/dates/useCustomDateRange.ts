import { platformNow } from '@varantis/platform';
import { subDays } from 'date-fns/subDays';
import { useState } from 'react';

/** The last week at first. It never ends before it begins. */
export function useCustomDateRange() {
  const [toDate, setToDate] = useState(() => new Date(platformNow()));
  const [fromDate, setFrom] = useState(() => subDays(toDate, 7));
  const setFromDate = (date: Date) => {
    setFrom(date);
    if (date > toDate) setToDate(date);
  };
  return { fromDate, toDate, setFromDate, setToDate };
}
