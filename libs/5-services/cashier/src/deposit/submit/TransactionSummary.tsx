/*
 * Reads the amount and the fee in cents from the store and shows the total, with the two parts
 * above it only when there is a fee.
 */
import { View } from 'react-native';
import { useCurrency } from '../../money/currency';
import { Divider, HorizontalLineItem } from '../../parts/LineItem';
import { useCashierStore } from '../../store/useCashierStore';

/** What leaves the player's account when they press the button below. */
export function TransactionSummary({ testID }: { testID?: string }) {
  const amount = useCashierStore(({ transaction }) => transaction.amount ?? 0);
  const fee = useCashierStore(({ paymentMethods }) => paymentMethods.fee) ?? 0;
  const { format, toDollars } = useCurrency();
  const money = (cents: number) => format(toDollars(cents));
  // Without an amount the total is 0, not the fee: with a fee of 395, an amount of 2500 gives 2895
  // cents.
  return (
    <View testID={testID} className="w-full gap-xs">
      <Divider />
      {fee > 0 ? (
        <>
          <HorizontalLineItem label="Deposit" value={money(amount)} />
          <HorizontalLineItem label="Fee" value={money(fee)} />
        </>
      ) : null}
      <HorizontalLineItem label="You pay" value={money(amount > 0 ? amount + fee : 0)} />
    </View>
  );
}
