/*
 * Lays out the deposit screen around the chosen method: balance, notices, amount, method card and
 * the method's own form. The parts share the cashier store instead of passing values to each
 * other, so the amount set by the selector doesn't go through here. While a payment runs, the
 * method can't be changed.
 */
import { Body } from '@varantis/ui/Body';
import { View } from 'react-native';
import { useCurrency } from '../money/currency';
import { HorizontalLineItem } from '../parts/LineItem';
import { StatusBanner } from '../parts/StatusBanner';
import { goBack, navigateWithoutHistory } from '../store/navigation';
import { useCashierStore } from '../store/useCashierStore';
import { DepositAmountSelector } from './amount/DepositAmountSelector';
import { SelectedMethodCard } from './amount/SelectedMethodCard';
import { useWalletBalanceBreakdown } from './amount/useWalletBalanceBreakdown';
import { DepositForm } from './DepositForm';
import { useIsPaying } from './submit/submitDeposit';

const PLAYABLE_BALANCE = 'Playable Balance:';
const FUNDS_NEEDED = 'Funds Needed:';

function BalanceLines() {
  const { data } = useWalletBalanceBreakdown();
  // The funds needed are shown only to a player who came from the bet slip, and only above zero; a
  // missing value counts as 0.
  const isForBet = useCashierStore(({ ui }) => ui.entryPoint === 'BETSLIP');
  const fundsNeeded = useCashierStore(({ ui }) => ui.fundsNeeded) ?? 0;
  const { format, toDollars } = useCurrency();
  return (
    <View className="w-full gap-2xs">
      {/* Its line stands from the start, so that nothing moves when the amount arrives. */}
      <HorizontalLineItem
        label={PLAYABLE_BALANCE}
        // As the header says it: without what is tied to a casino bonus.
        value={data ? format(toDollars(data.availableBalance?.net ?? data.playableBalance)) : '–'}
      />
      {isForBet && fundsNeeded > 0 ? (
        <HorizontalLineItem label={FUNDS_NEEDED} value={format(toDollars(fundsNeeded))} />
      ) : null}
    </View>
  );
}

/**
 * The daily limit and the method's restriction are independent, so both banners can stand, the
 * daily one first. Any severity but "info", a missing one included, is shown as a warning.
 */
function Notices() {
  const daily = useCashierStore(({ paymentMethods }) => paymentMethods.dailyDepositLimit?.formBanner);
  const restriction = useCashierStore(({ transaction }) => transaction.selectedMethod?.restriction);
  const notice = restriction?.formBannerMessage;
  return (
    <>
      {daily ? (
        <StatusBanner
          type={daily.type}
          testID="daily-deposit-form-banner"
          message={
            <View className="gap-2xs">
              <Body size="sm-bold">{daily.title}</Body>
              <Body size="sm">{daily.body}</Body>
            </View>
          }
        />
      ) : null}
      {notice ? (
        <StatusBanner
          type={restriction.formBannerSeverity === 'info' ? 'info' : 'warning'}
          message={notice}
          testID="method-form-banner"
        />
      ) : null}
    </>
  );
}

function changeMethod(): void {
  // With an empty history there is no view to return to, so the list of methods is opened instead.
  if (useCashierStore.getState().ui.viewHistory.length > 0) goBack();
  else navigateWithoutHistory('QUICK_CASHIER');
}

/** What every deposit shows, around the form of the chosen method. */
export function DepositFormWrapper() {
  // The form below is keyed by the method's id, or by its type if it has none. Another saved card
  // therefore mounts a new form, and nothing typed for the first carries over.
  const method = useCashierStore(({ transaction }) => transaction.selectedMethod);
  const isPaying = useIsPaying();
  // Stands after the hooks, which React needs to run in the same order at every render.
  if (!method) return null;
  return (
    <View testID="deposit-form" className="w-full gap-md px-md pb-lg">
      <BalanceLines />
      <Notices />
      <DepositAmountSelector />
      <SelectedMethodCard method={method} onPress={() => !isPaying && changeMethod()} />
      <DepositForm key={method.id ?? method.type} paymentMethodName={method.type} isSaved={method.isSaved} />
    </View>
  );
}
