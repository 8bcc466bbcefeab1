/*
 * Shows a single prize entirely from the route's parameters, without a request. The fields are put
 * into three groups, identity, gross amount with withholdings, and net amount, and drawn with a
 * line between groups. Without a session nothing is drawn, and without a transaction id the screen
 * says that there are no records.
 */
import { formatDollarDisplay } from '@varantis/account-flow/format';
import { Body } from '@varantis/ui/Typography';
import { useLocalSearchParams } from 'expo-router';
import { View } from 'react-native';
import { NoRecords, TaxReportableWinningsViewWrapper } from './TaxReportableWinningsViewWrapper';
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

const HorizontalDivider = () => <View className="h-px w-full bg-fg-minimal" />;

/** An amount stands in the address, which anyone can write. */
const centsOf = (text: string | undefined) => Number(text) || 0;

/** One prize, from what the day's list has handed on. */
export function TaxReportableWinningsTransactionDetailScreen() {
  const { isAuthenticated, goBack } = useTaxPage();
  const record = useLocalSearchParams<Record<string, string>>();
  if (!isAuthenticated) return null;
  // The transaction id decides whether there is a prize to show; any other field may be missing.
  if (!record.walletTransactionId) {
    return (
      <TaxReportableWinningsViewWrapper title="TRANSACTION DETAILS" onBackClick={goBack}>
        <NoRecords />
      </TaxReportableWinningsViewWrapper>
    );
  }
  // '12500' is formatted as the number 12500, while 'abc' or a missing parameter becomes 0, so NaN
  // never reaches the formatter.
  const money = (field: string) => formatDollarDisplay(centsOf(record[field]));
  // Within a group the label is also the React key, so it has to be unique there. The groups never
  // change their order, which makes the index enough as their key.
  const groups = [
    [
      ['Game Name', record.gameName],
      ['Date', record.date],
      ['Time', record.time],
      ['Transaction ID', record.walletTransactionId],
      ['Status', record.status],
    ],
    [
      ['Gross Winnings', money('winningsGross')],
      ['Federal Withholding', money('withholdingsFederal')],
      ['State Withholding', money('withholdingsState')],
    ],
    [['Net Winnings', money('winningsNet')]],
  ] as const;
  // A field absent from the address falls back to an empty text, so its label still stands.
  return (
    <TaxReportableWinningsViewWrapper title="TRANSACTION DETAILS" onBackClick={goBack}>
      {groups.map((fields, index) => (
        <View key={index}>
          {index > 0 && <HorizontalDivider />}
          <View className="py-sm">
            {fields.map(([label, value = '']) => (
              <TrwDetailsField key={label} label={label} value={value} />
            ))}
          </View>
        </View>
      ))}
    </TaxReportableWinningsViewWrapper>
  );
}
