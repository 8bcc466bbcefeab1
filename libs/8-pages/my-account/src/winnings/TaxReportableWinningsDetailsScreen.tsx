/*
 * Shows the prizes of the day named in the address, first those of the sportsbook and then those
 * of the casino, each group under its own heading. The page hook supplies the session, the
 * jurisdiction and the way back; the first two go into the day hook, whose answer decides between
 * loading, failure, an empty day and the lists. A sportsbook prize carries its own form button,
 * while the casino prizes share one at the end that goes by the date. Opening a prize pushes the
 * detail screen with nothing but the date and the transaction ID.
 */
import { formatDollarDisplay } from '@varantis/core-jurisdiction';
import { ViewFailed, ViewLoading } from '@varantis/account-flow/views';
import { Link } from '@varantis/ui/Link';
import { Body } from '@varantis/ui/Typography';
import { useRouter } from 'expo-router';
import { View } from 'react-native';
import { formatLongDay } from './taxDays';
import { NoRecords, TaxReportableWinningsViewWrapper } from './TaxReportableWinningsViewWrapper';
import type { TrwRecord } from './taxReportableWinningsApi';
import { useTaxDay } from './useTaxDay';
import { useTaxPage } from './useTaxPage';
import { ViewW2GButton } from './ViewW2GButton';

/**
 * An empty value drops the label too, but the column keeps its share of the row, so the fields
 * beside it stay where they are.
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
 * The wager is optional: null, undefined and 0 all become an empty text, which makes its field
 * blank.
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

/**
 * The negative margin cancels the side padding of the wrapper's scroll content, so that the band
 * reaches both edges. Level 2 puts it under the wrapper's title, which is level 1.
 */
const Category = ({ title }: { title: string }) => (
  <Body size="md-bold" className="-mx-lg bg-bg-layer-two px-lg py-xs" role="heading" aria-level={2}>
    {title}
  </Body>
);

/** The prizes of one day that are reported to the tax authority, with their forms. */
export function TaxReportableWinningsDetailsScreen() {
  const router = useRouter();
  const { isAuthenticated, jurisdictionCode, goBack } = useTaxPage();
  // Here undefined means not known yet, null means that reading failed, and an object means an
  // answer, even one with two empty lists. The three need separate tests below.
  const { date, localDay, day, retry } = useTaxDay(isAuthenticated, jurisdictionCode);

  // The record itself is not handed over; the detail screen reads the day again and looks the
  // prize up by this ID.
  const openDetails = ({ walletTransactionId }: TrwRecord) =>
    router.push({
      pathname: '/account/tax-reportable-winnings/transaction-detail',
      params: { date, walletTransactionId },
    });
  // With canHaveForm false no row gets a button, whatever its status. With it true, a "VOID" prize
  // is still listed but has no form.
  const prizes = (records: TrwRecord[], canHaveForm: boolean) =>
    records.map((record) => (
      <View key={record.walletTransactionId} className="border-b border-fg-minimal pb-xs">
        <Prize record={record} onDetails={() => openDetails(record)} />
        {canHaveForm && record.status !== 'VOID' && jurisdictionCode && (
          <ViewW2GButton category="sports" recordId={record.id} jurisdictionCode={jurisdictionCode} />
        )}
      </View>
    ));

  // While the day is loading or has failed, both lists are empty, so the headings, rows and casino
  // button vanish without tests of their own. One casino prize that isn't void is enough for the
  // shared button: "VOID" with "Paid" gives one, two "VOID" give none.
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
      {casino.some(({ status }) => status !== 'VOID') && jurisdictionCode && (
        <View className="pt-md">
          <ViewW2GButton category="casino" date={date} jurisdictionCode={jurisdictionCode} />
        </View>
      )}
    </TaxReportableWinningsViewWrapper>
  );
}
