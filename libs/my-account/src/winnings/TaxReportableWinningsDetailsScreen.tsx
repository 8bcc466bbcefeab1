/*
 * Shows one day's reportable prizes, sports before casino, for the date in the route's parameters.
 * The date is parsed first and is asked for only with a session; useDay then fetches the records
 * and tells waiting, failure and an answer apart. The screen draws exactly one of loading,
 * failure, no records or the lists. Pressing a prize hands its fields to the detail screen as
 * route parameters, so that screen fetches nothing.
 */
import { formatDollarDisplay } from '@varantis/account-flow/format';
import { ViewFailed, ViewLoading } from '@varantis/account-flow/views';
import { playerScope } from '@varantis/platform';
import { Link } from '@varantis/ui/Link';
import { Body } from '@varantis/ui/Typography';
import { useLocalSearchParams, useRouter } from 'expo-router';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { reportFailure } from '../service/reportFailure';
import { formatLongDay, formatNumericDay, parseTaxDay } from './taxDays';
import { NoRecords, TaxReportableWinningsViewWrapper } from './TaxReportableWinningsViewWrapper';
import { fetchTRWByDate, type TrwRecord } from './taxReportableWinningsApi';
import { useTaxPage } from './useTaxPage';
import { ViewW2GButton } from './ViewW2GButton';

type Day = Awaited<ReturnType<typeof fetchTRWByDate>>;

/**
 * Kept outside the hook, so the stand-by answer is the same object on each render.
 */
const NO_PRIZES: Day = { sportsbookTRWs: [], igamingTRWs: [] };

/** Empty without a day or a state; null when the day could not be read. An answer for an earlier day counts for nothing. */
function useDay(date: string | undefined, jurisdictionCode: string | null) {
  // Undefined means still waiting, null means failed, and an object is an answer, even one with
  // two empty lists.
  const [day, setDay] = useState<Day | null | undefined>();
  const [attempt, setAttempt] = useState(0);
  const isAskable = date !== undefined && jurisdictionCode !== null;
  useEffect(() => {
    if (!isAskable) return;
    let isShown = true;
    // Taken before the request, so that an answer arriving after the player scope has moved on is
    // dropped. The isShown flag does the same for another day, a retry or leaving the screen.
    const mark = playerScope.mark();
    const show = (next: Day | null) => isShown && playerScope.isCurrent(mark) && setDay(next);
    // Clears the earlier answer, so a retry or a change of day goes back to loading instead of
    // leaving old prizes or the old error standing.
    setDay(undefined);
    fetchTRWByDate(jurisdictionCode, date).then(show, (thrown: unknown) => {
      // Reported even if the screen has moved on; only the display of the failure depends on show.
      reportFailure('tax_reportable_winnings.by_date_fetch_error', thrown);
      show(null);
    });
    return () => {
      isShown = false;
    };
  }, [isAskable, date, jurisdictionCode, attempt]);
  // The attempt number is a dependency of the effect, so raising it from 0 to 1 asks again for the
  // same day. While nothing can be asked, the state is bypassed and the day counts as empty.
  return { day: isAskable ? day : NO_PRIZES, retry: () => setAttempt(attempt + 1) };
}

/**
 * With an empty value the label goes too, but the flexible box stays, so the neighbouring columns
 * keep their width.
 */
const Field = ({ label, value }: { label: string; value: string }) => (
  <View className="flex-1">
    {value ? (
      <>
        <Body size="xs-bold">{label}</Body>
        <Body size="sm" numberOfLines={1}>
          {value}
        </Body>
      </>
    ) : null}
  </View>
);

/**
 * A missing or zero wager is passed as an empty text, which makes Field leave out its label as
 * well. The gross prize is always formatted.
 */
function Prize({ record, onDetails }: { record: TrwRecord; onDetails: () => void }) {
  const { timestamp, gameName, walletTransactionId, wagerAmount, winnings, status } = record;
  return (
    <View className="gap-xs py-sm">
      <View className="flex-row gap-sm">
        <Field label="Time" value={timestamp.time} />
        <Field label="Game Name" value={gameName} />
        <Field label="Transaction ID" value={walletTransactionId} />
      </View>
      <View className="flex-row gap-sm">
        <Field label="Prize/Wager" value={wagerAmount ? formatDollarDisplay(wagerAmount) : ''} />
        <Field label="Prize Amount" value={formatDollarDisplay(winnings.gross)} />
        <Field label="Status" value={status} />
      </View>
      <Link size="sm" className="self-end" accessibilityLabel={`View details of ${gameName}`} onPress={onDetails}>
        View Details
      </Link>
    </View>
  );
}

const Category = ({ title }: { title: string }) => (
  <Body size="md-bold" className="-mx-lg bg-bg-layer-two px-lg py-xs" role="heading" aria-level={2}>
    {title}
  </Body>
);

/** The prizes of one day that are reported to the tax authority, with their forms. */
export function TaxReportableWinningsDetailsScreen() {
  const router = useRouter();
  const { isAuthenticated, jurisdictionCode, goBack } = useTaxPage();
  const wanted = useLocalSearchParams<{ date?: string }>().date;
  const localDay = parseTaxDay(wanted);
  // The parsed day serves the titles, while the request gets the text as it came. A date that
  // can't be parsed is never sent: a signed-in player then sees no records under the plain title.
  const date = localDay && isAuthenticated ? wanted : undefined;
  const { day: answer, retry } = useDay(date, jurisdictionCode);
  // Until the session is known nothing has been asked, which is not the same as a day without prizes.
  const day = isAuthenticated ? answer : undefined;

  // The names of these parameters must match what the transaction detail screen reads. The amounts
  // go over unformatted, because that screen turns them into numbers and formats them itself; the
  // date is already formatted.
  const openDetails = ({ winnings, withholdings, gameName, walletTransactionId, status, timestamp }: TrwRecord) =>
    router.push({
      pathname: '/account/tax-reportable-winnings/transaction-detail',
      params: {
        gameName,
        date: localDay ? formatNumericDay(localDay) : '',
        time: timestamp.time,
        walletTransactionId,
        winningsGross: winnings.gross,
        winningsNet: winnings.net,
        withholdingsFederal: withholdings.federal,
        withholdingsState: withholdings.state,
        status,
      },
    });
  // A sports prize gets its own form button, found by the record's id, unless it is void. Casino
  // rows get none here, as their form goes by the date and has a single button below the list.
  const prizes = (records: TrwRecord[], canHaveForm: boolean) =>
    records.map((record) => (
      <View key={record.walletTransactionId} className="border-b border-fg-minimal pb-xs">
        <Prize record={record} onDetails={() => openDetails(record)} />
        {canHaveForm && record.status !== 'VOID' && jurisdictionCode && (
          <ViewW2GButton category="sports" recordId={record.id} jurisdictionCode={jurisdictionCode} />
        )}
      </View>
    ));

  // While the day is loading or has failed, both lists are empty, so headings, rows and form
  // buttons drop out without checks of their own.
  const casino = day?.igamingTRWs ?? [];
  const sports = day?.sportsbookTRWs ?? [];
  return (
    <TaxReportableWinningsViewWrapper title={localDay ? formatLongDay(localDay) : 'WINNINGS'} onBackClick={goBack}>
      {day === undefined && <ViewLoading />}
      {day === null && <ViewFailed title="There was an error" message="Try again." onRetry={retry} />}
      {day && sports.length + casino.length === 0 && <NoRecords />}
      {sports.length > 0 && <Category title="Sports" />}
      {prizes(sports, true)}
      {casino.length > 0 && <Category title="Casino" />}
      {prizes(casino, false)}
      {casino[0] && casino[0].status !== 'VOID' && jurisdictionCode && (
        <View className="pt-md">
          <ViewW2GButton category="casino" date={date} jurisdictionCode={jurisdictionCode} />
        </View>
      )}
    </TaxReportableWinningsViewWrapper>
  );
}
