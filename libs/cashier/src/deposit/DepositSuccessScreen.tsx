/*
 * Closes a deposit by telling the player that the money has arrived or is still on its way, with
 * the method used and the cash balance. The transaction's payload and method come from the cashier
 * store, while the wallet query is refreshed on mount to supply a balance the payload lacks.
 * `isPending` switches icon, texts and labels together.
 */
import { Body } from '@varantis/ui/Body';
import { Button } from '@varantis/ui/Button';
import { Heading } from '@varantis/ui/Heading';
import { Icon } from '@varantis/ui/Icon';
import { SuccessMark } from '@varantis/ui/SuccessMark';
import { useEffect } from 'react';
import { View } from 'react-native';
import { getCashierMethodDisplayInfo } from '../methods/display';
import { useCurrency } from '../money/currency';
import { Divider, HorizontalLineItem } from '../parts/LineItem';
import { useCashierStore } from '../store/useCashierStore';
import { useWalletBalanceBreakdown } from './amount/useWalletBalanceBreakdown';
import { leaveCashier } from './leaveCashier';

/** The end of a deposit: what has arrived, or what is on its way. */
export function DepositSuccessScreen() {
  const payload = useCashierStore(({ transaction }) => transaction.successPayload);
  const method = useCashierStore(({ transaction }) => transaction.selectedMethod);
  const { data, refetch } = useWalletBalanceBreakdown();
  const { format, toDollars } = useCurrency();
  const money = (cents: number) => format(toDollars(cents));
  // Without a payload the deposit counts as completed, and both amounts are undefined.
  const { amount, newBalance, isPending = false } = payload ?? {};
  // A provider's page tells how it ended, but not what the balance is then.
  useEffect(() => void refetch(), [refetch]);
  // The payload's balance wins over the fetched one. `??` keeps a balance of 0, which `||` would
  // discard.
  const balance = newBalance ?? data?.cashBalance;
  // A missing or zero amount gives the sentence without a figure.
  const arrived = amount ? `${money(amount)} is in your account` : 'Your deposit is in your account';
  // While pending, the amount moves from the heading to a row of its own, and the balance is not
  // called new. The balance row shows a dash until either source has a value.
  return (
    <View testID="deposit-success" className="w-full items-center gap-md px-md pb-lg">
      {isPending ? <Icon name="icon_ui_clock" size="5xl" color="fg-primary" decorative /> : <SuccessMark />}
      <Heading size="2xl-bold" accessibilityRole="header" className="text-center">
        {isPending ? 'Your deposit is on its way' : arrived}
      </Heading>
      <Body size="md" color="fg-moderate" className="text-center">
        {isPending
          ? 'Nothing else to do. Your balance goes up as soon as your payment is confirmed.'
          : 'Your deposit was successful.'}
      </Body>
      <View className="w-full gap-xs">
        <Divider />
        {isPending && amount ? <HorizontalLineItem label="Deposit" value={money(amount)} /> : null}
        {method ? <HorizontalLineItem label="Paid with" value={getCashierMethodDisplayInfo(method).name} /> : null}
        <HorizontalLineItem
          label={isPending ? 'Cash balance' : 'New cash balance'}
          value={balance === undefined ? '–' : money(balance)}
        />
      </View>
      <Button fluid size="lg" text="Done" onPress={leaveCashier} />
    </View>
  );
}
