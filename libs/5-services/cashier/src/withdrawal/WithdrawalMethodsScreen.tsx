/*
 * Lists the saved and the available methods that a withdrawal can go to, with the balance and the
 * banners above them. The lists and the balance come from the store's `withdrawal`, which
 * `fetchWithdrawalMethods` fills; the screen starts that reading itself only when it mounts with
 * no balance known. Pressing a method hands it to `selectWithdrawalMethod`.
 */
import { Link } from '@varantis/ui/Link';
import { useEffect } from 'react';
import { View } from 'react-native';
import { askToDelete } from '../methodList/FullCashierScreen';
import { selectWithdrawalMethod } from '../methodList/chooseMethod';
import { MethodList } from '../methodList/MethodList';
import { UNRESTRICTED, type CashierMethod } from '../methods/types';
import { useCurrency } from '../money/currency';
import { HorizontalLineItem } from '../parts/LineItem';
import { StatusBanner } from '../parts/StatusBanner';
import { WithdrawalFooter } from '../parts/WithdrawalFooter';
import { PendingWithdrawalsBanner } from '../pending/PendingWithdrawalsBanner';
import { getState } from '../store/cashierState';
import { openModal } from '../store/navigation';
import { WITHDRAWAL_MIN_CENTS } from '../money/smallestAmounts';
import { useCashierStore } from '../store/useCashierStore';
import { fetchWithdrawalMethods } from '../store/withdrawalActions';
import { WithdrawalNotice } from './WithdrawalNotice';

/**
 * Replaces the method's whole restriction in a copy, so a hidden method would come out as blocked;
 * hidden ones have to be filtered out before.
 */
const withoutFunds = (method: CashierMethod): CashierMethod => ({
  ...method,
  restriction: { ...UNRESTRICTED, severity: 'blocked', dimmed: true, clickable: false },
});

/** Where the money can go. */
export function WithdrawalMethodsScreen() {
  const withdrawal = useCashierStore((state) => state.withdrawal);
  const { methods, savedMethods, isLoading, withdrawableBalance, balanceBannerMessage, quotaBannerMessage } =
    withdrawal;
  const { format, toDollars } = useCurrency();
  // An error or the account's list of pending withdrawals may lead here before anything was read.
  useEffect(() => {
    // The store is read when the effect runs, not from the render, so a reading that has begun
    // meanwhile is not started twice. An undefined balance means that none has been read, while 0
    // is a known balance.
    const { withdrawableBalance: known, isLoading: isBeingRead } = getState().withdrawal;
    if (known === undefined && !isBeingRead && getState().ui.isOpen) void fetchWithdrawalMethods();
  }, []);

  // An unread balance counts as 0 here, and exactly the minimum is enough.
  const hasFunds = (withdrawableBalance ?? 0) >= WITHDRAWAL_MIN_CENTS;
  // Hidden methods are dropped first, so the title below says 'Other Options' only when there is a
  // saved method to show.
  const offered = savedMethods.filter(({ restriction }) => restriction.severity !== 'hidden');
  // Unknown shows a dash and loading rows, unlike 0, which is formatted as an amount.
  const isUnknown = withdrawableBalance === undefined;
  return (
    <View testID="withdrawal-methods-screen" className="w-full gap-md px-md pb-lg">
      <HorizontalLineItem
        label="Available to Withdraw:"
        value={isUnknown ? '–' : format(toDollars(withdrawableBalance))}
      />
      {balanceBannerMessage ? (
        <StatusBanner type="info" message={balanceBannerMessage} testID="withdrawal-balance-banner" />
      ) : null}
      <WithdrawalNotice />
      {quotaBannerMessage ? <StatusBanner type="warning" message={quotaBannerMessage} /> : null}
      <PendingWithdrawalsBanner />
      <MethodList
        testID="withdrawal-saved-methods"
        title="Saved and Previously Used"
        methods={hasFunds ? offered : offered.map(withoutFunds)}
        onMethodPress={selectWithdrawalMethod}
        onDeletePress={askToDelete}
        isLoading={isLoading || isUnknown}
      />
      <MethodList
        testID="withdrawal-available-methods"
        title={offered.length > 0 ? 'Other Options' : 'Available Options'}
        methods={methods}
        onMethodPress={selectWithdrawalMethod}
        isLoading={isLoading || isUnknown}
        skeletonCount={1}
      />
      <Link
        inline
        size="sm"
        color="fg-primary"
        className="underline"
        onPress={() => openModal({ type: 'LIMITED_WITHDRAWALS' })}
      >
        Missing a payment method?
      </Link>
      <WithdrawalFooter />
    </View>
  );
}
