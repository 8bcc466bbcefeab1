/*
 * Shows one prize in full: what it was, what was won and withheld, and what was left. It reads the
 * whole day through the same hook as the day screen and picks the prize by the transaction ID in
 * the address, so it also works when opened directly. Until a prize is found, the same frame shows
 * loading, a failure with a retry, or that there are no records.
 */
import { formatDollarDisplay } from '@varantis/core-jurisdiction';
import { ViewFailed, ViewLoading } from '@varantis/account-flow/views';
import { Body } from '@varantis/ui/Typography';
import { useLocalSearchParams } from 'expo-router';
import { View } from 'react-native';
import { NoRecords, TaxReportableWinningsViewWrapper } from './TaxReportableWinningsViewWrapper';
import { formatNumericDay } from './taxDays';
import { useTaxDay } from './useTaxDay';
import { useTaxPage } from './useTaxPage';

const TrwDetailsField = ({ label, value }: { label: string; value: string }) => (
  <View className="flex-row gap-sm py-xs">
    <Body size="md-bold" className="flex-1">
      {label}
    </Body>
    <Body size="md" className="flex-1">
      {value}
    </Body>
  </View>
);

/**
 * A dash stands for an amount whose formatted text is empty, so that a row never has a label with
 * nothing beside it.
 */
const amountText = (cents: number | null | undefined) => formatDollarDisplay(cents) || '–';

const HorizontalDivider = () => <View className="h-px w-full bg-fg-minimal" />;

/** One prize of a day. The address only says which: anybody could write a prize of their own into a link. */
export function TaxReportableWinningsTransactionDetailScreen() {
  const { isAuthenticated, jurisdictionCode, goBack } = useTaxPage();
  const { localDay, day, retry } = useTaxDay(isAuthenticated, jurisdictionCode);
  const { walletTransactionId } = useLocalSearchParams<{ walletTransactionId?: string }>();
  // This return has to stay below the hooks, because React needs the same hooks to be called in
  // the same order on each render.
  if (!isAuthenticated) return null;
  // Both kinds are searched as one list, the sportsbook first. A day that is undefined or null
  // counts as empty here, and the branch below tells the two apart.
  const record = [...(day?.sportsbookTRWs ?? []), ...(day?.igamingTRWs ?? [])].find(
    (prize) => prize.walletTransactionId === walletTransactionId,
  );
  // A loaded day without this ID ends in "No records found", as does an address whose date is no
  // real day. The test of localDay also lets the date be formatted below without a null check.
  if (!record || !localDay) {
    return (
      <TaxReportableWinningsViewWrapper title="TRANSACTION DETAILS" onBackClick={goBack}>
        {day === undefined && <ViewLoading />}
        {day === null && <ViewFailed title="There was an error" message="Try again." onRetry={retry} />}
        {day && <NoRecords />}
      </TaxReportableWinningsViewWrapper>
    );
  }
  const { winnings, withholdings } = record;
  // Each inner list is a block, with a divider before all but the first. The constant type keeps
  // the pairs as tuples, and the order is fixed, which makes the index a stable key.
  const groups = [
    [
      ['Game Name', record.gameName],
      ['Date', formatNumericDay(localDay)],
      ['Time', record.timestamp.time],
      ['Transaction ID', record.walletTransactionId],
      ['Status', record.status],
    ],
    [
      ['Gross Winnings', amountText(winnings.gross)],
      ['Federal Withholding', amountText(withholdings.federal)],
      ['State Withholding', amountText(withholdings.state)],
    ],
    [['Net Winnings', amountText(winnings.net)]],
  ] as const;
  return (
    <TaxReportableWinningsViewWrapper title="TRANSACTION DETAILS" onBackClick={goBack}>
      {groups.map((fields, index) => (
        <View key={index}>
          {index > 0 && <HorizontalDivider />}
          <View className="py-sm">
            {fields.map(([label, value]) => (
              <TrwDetailsField key={label} label={label} value={value} />
            ))}
          </View>
        </View>
      ))}
    </TaxReportableWinningsViewWrapper>
  );
}
