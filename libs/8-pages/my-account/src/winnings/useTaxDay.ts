import { playerScope } from '@varantis/platform';
import { useLocalSearchParams } from 'expo-router';
import { useEffect, useState } from 'react';
import { reportFailure } from '../service/reportFailure';
import { parseTaxDay } from './taxDays';
import { fetchTRWByDate } from './taxReportableWinningsApi';

type Day = Awaited<ReturnType<typeof fetchTRWByDate>>;

const NO_PRIZES: Day = { sportsbookTRWs: [], igamingTRWs: [] };

/** Empty without a day or a state; null when the day could not be read. An answer for an earlier day counts for nothing. */
function useDay(date: string | undefined, jurisdictionCode: string | null) {
  const [day, setDay] = useState<Day | null | undefined>();
  const [attempt, setAttempt] = useState(0);
  const isAskable = date !== undefined && jurisdictionCode !== null;
  useEffect(() => {
    if (!isAskable) return;
    let isShown = true;
    const mark = playerScope.mark();
    const show = (next: Day | null) => isShown && playerScope.isCurrent(mark) && setDay(next);
    setDay(undefined);
    fetchTRWByDate(jurisdictionCode, date).then(show, (thrown: unknown) => {
      reportFailure('tax_reportable_winnings.by_date_fetch_error', thrown);
      show(null);
    });
    return () => {
      isShown = false;
    };
  }, [isAskable, date, jurisdictionCode, attempt]);
  return { day: isAskable ? day : NO_PRIZES, retry: () => setAttempt(attempt + 1) };
}

/** The day that the address names, and its prizes: undefined until they are known, null when they can't be read. */
export function useTaxDay(isAuthenticated: boolean, jurisdictionCode: string | null) {
  const wanted = useLocalSearchParams<{ date?: string }>().date;
  const localDay = parseTaxDay(wanted);
  const date = localDay && isAuthenticated ? wanted : undefined;
  const { day, retry } = useDay(date, jurisdictionCode);
  // Until the session is known nothing has been asked, which is not the same as a day without prizes.
  return { date, localDay, day: isAuthenticated ? day : undefined, retry };
}
