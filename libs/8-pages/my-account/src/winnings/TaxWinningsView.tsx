/*
 * Lists the days with reportable prizes for the current or the previous tax year, with the count
 * and the sum of each day. The chosen tab sets the year, the year is part of the query's key, and
 * so a change of tab starts or reuses the query for that year. A press on a day opens the day
 * screen with the date in the address.
 */
import { useQuery } from '@tanstack/react-query';
import { ViewFailed, ViewLayout, ViewLoading } from '@varantis/account-flow/views';
import { useUser } from '@varantis/core-auth';
import { formatDollarDisplay, useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { platformNow, playerScope } from '@varantis/platform';
import { getYearIn } from '@varantis/responsible-gaming/footers/session';
import { ListRow } from '@varantis/ui/ListRow';
import { Nav } from '@varantis/ui/Nav';
import { Body } from '@varantis/ui/Typography';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';
import { reportAndRethrow } from '../service/reportFailure';
import { formatLongDay, parseTaxDay } from './taxDays';
import { fetchTRWSummary } from './taxReportableWinningsApi';

/**
 * Each year's query key begins with this, so the one key registered here is a prefix that matches
 * them all.
 */
const KEY = ['tax-reportable-winnings'];
playerScope.register({ name: 'tax-reportable winnings', keys: [KEY] });

const CHEVRON = { name: 'icon_ui_chevron_right', size: 12, color: 'fg-moderate' } as const;

/**
 * The query waits until both player and jurisdiction are known, and both are in its key, so one
 * player's or state's answer is not shown for another. Failures are reported and thrown on, which
 * lets the query turn to its error state; it does not retry by itself.
 */
function useDaysOf(year: string) {
  const playerId = useUser().user?.id;
  const { jurisdictionCode } = useCurrentJurisdiction();
  return useQuery({
    queryKey: [...KEY, jurisdictionCode, playerId, year],
    queryFn: () =>
      fetchTRWSummary(jurisdictionCode ?? '', `${year}-01-01`, `${year}-12-31`).catch(
        reportAndRethrow('tax_reportable_winnings.summary_fetch_error'),
      ),
    enabled: Boolean(playerId && jurisdictionCode),
    staleTime: 0,
    retry: false,
  });
}

/** The days of a tax year on which the player won what has to be reported. */
export function TaxWinningsView() {
  const router = useRouter();
  const { jurisdictionCode } = useCurrentJurisdiction();
  // Worked out once, when the view mounts, by the clock of the jurisdiction: in 2025 it gives
  // "2025" and "2024". The tabs therefore don't shift if the year turns while the view is open.
  const [years] = useState(() => {
    const current = getYearIn(jurisdictionCode ?? '', platformNow());
    return [String(current), String(current - 1)];
  });
  const [year, setYear] = useState(years[0]!);
  // A query that is still waiting for player or jurisdiction counts as pending too, so loading is
  // shown. If a later reading fails, the days already there stay, since the failure is drawn only
  // without data.
  const { data, isPending, isError, refetch } = useDaysOf(year);
  return (
    <View className="flex-1">
      <Nav
        accessibilityLabel="Tax year"
        items={years.map((id) => ({ id, label: id }))}
        activateItem={year}
        onActiveItem={(id) => setYear(String(id))}
        equalWidth
        showBottomBorder
      />
      {isPending && <ViewLoading />}
      {isError && !data && (
        <ViewFailed title="There was an error" message="Try again." onRetry={() => void refetch()} />
      )}
      {data?.length === 0 && (
        <View className="flex-1 items-center justify-center px-lg">
          <Body color="fg-moderate" className="text-center">{`You had no tax-reportable winnings in ${year}.`}</Body>
        </View>
      )}
      {data && data.length > 0 && (
        <ViewLayout footerText="These winnings are reported to the tax authority. Open a day to see them and their W-2G forms.">
          {data.map(({ date, count, grossWinnings }) => {
            // The summary's schema accepts only calendar dates, which is what the non-null
            // assertion rests on.
            const day = formatLongDay(parseTaxDay(date)!);
            const number = `${count} ${count === 1 ? 'prize' : 'prizes'}`;
            // An empty amount is filtered out along with its comma: one prize of unknown value
            // reads "1 prize", not "1 prize, ".
            const prizes = [number, formatDollarDisplay(grossWinnings)].filter(Boolean).join(', ');
            return (
              <ListRow
                key={date}
                label={`${day}, ${prizes}`}
                icon={CHEVRON}
                onPress={() => router.push({ pathname: '/account/tax-reportable-winnings', params: { date } })}
              >
                <Body size="md-bold">{day}</Body>
                <Body size="sm" color="fg-moderate">
                  {prizes}
                </Body>
              </ListRow>
            );
          })}
        </ViewLayout>
      )}
    </View>
  );
}
