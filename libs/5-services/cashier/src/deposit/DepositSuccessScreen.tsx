/*
 * Shows how a deposit ended, from the success payload in the store and a wallet balance fetched
 * again on mount. A pending payment gets a waiting message and the current balance, a finished one
 * the new balance. What a casino bonus holds back is worked out from the balance before and after
 * the refetch, and is explained when it has grown.
 */
import { Body } from '@varantis/ui/Body';
import { Button } from '@varantis/ui/Button';
import { Heading } from '@varantis/ui/Heading';
import { Icon } from '@varantis/ui/Icon';
import { SuccessMark } from '@varantis/ui/SuccessMark';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import type { WalletBalance } from '../api/schemas';
import { getCashierMethodDisplayInfo } from '../methods/display';
import { useCurrency } from '../money/currency';
import { Divider, HorizontalLineItem } from '../parts/LineItem';
import { useCashierStore } from '../store/useCashierStore';
import { useWalletBalanceBreakdown } from './amount/useWalletBalanceBreakdown';
import { leaveCashier } from './leaveCashier';

/** What can be played with but not withdrawn: deposits that a casino bonus has taken in. */
const lockedUpCents = (balance: WalletBalance | null): number | undefined =>
  balance?.availableBalance ? Math.max(balance.playableBalance - balance.availableBalance.net, 0) : undefined;

/** The end of a deposit: what has arrived, or what is on its way. */
export function DepositSuccessScreen() {
  const payload = useCashierStore(({ transaction }) => transaction.successPayload);
  const { data, refetch } = useWalletBalanceBreakdown();
  const { format, toDollars } = useCurrency();
  const money = (cents: number) => format(toDollars(cents));
  // Without a payload the screen still works: it counts as a finished deposit of unknown amount.
  const { amount, newBalance, method, isPending = false } = payload ?? {};
  // A provider's page tells how it ended, but not what the balance is then.
  useEffect(() => void refetch(), [refetch]);
  // The payload's balance goes first, then the net available balance, then the cash balance. A
  // balance of 0 is kept, since ?? skips only missing values; with none at all a dash is shown.
  const balance = newBalance ?? data?.availableBalance?.net ?? data?.cashBalance;
  // A casino bonus may take the money in as it arrives. The cash is then the same as before.
  const [lockedUpBefore] = useState(() => lockedUpCents(data));
  // Zero while pending, which hides both the locked-up line and the bonus text.
  const lockedUp = isPending ? 0 : (lockedUpCents(data) ?? 0);
  // With 2000 cents locked up at the first render and 5000 now, 3000 were taken in. If no balance
  // was known at the first render, the difference is 0 and the bonus text stays away.
  const takenIn = lockedUp - (lockedUpBefore ?? lockedUp);
  // A missing or zero amount gives the sentence without a sum.
  const arrived = amount ? `${money(amount)} is in your account` : 'Your deposit is in your account';
  const explained =
    takenIn > 0
      ? `${money(takenIn)} is tied to your casino bonus. You find it in your Casino Bonus Balance.`
      : 'Your deposit was successful.';
  return (
    <View testID="deposit-success" className="w-full items-center gap-md px-md pb-lg">
      {isPending ? <Icon name="icon_ui_clock" size="5xl" color="fg-primary" decorative /> : <SuccessMark />}
      <Heading
        size="2xl-bold"
        accessibilityRole="header"
        aria-level={1}
        accessibilityLiveRegion="assertive"
        className="text-center"
      >
        {isPending ? 'Your deposit is on its way' : arrived}
      </Heading>
      <Body size="md" color="fg-moderate" className="text-center">
        {isPending ? 'Nothing else to do. Your balance goes up as soon as your payment is confirmed.' : explained}
      </Body>
      <View className="w-full gap-xs">
        <Divider />
        {isPending && amount ? <HorizontalLineItem label="Deposit" value={money(amount)} /> : null}
        {method ? <HorizontalLineItem label="Paid with" value={getCashierMethodDisplayInfo(method).name} /> : null}
        <HorizontalLineItem
          label={isPending ? 'Cash balance' : 'New cash balance'}
          value={balance === undefined ? '–' : money(balance)}
        />
        {lockedUp > 0 ? <HorizontalLineItem label="Locked up in promotions" value={money(lockedUp)} /> : null}
      </View>
      <Button fluid size="lg" text="Done" onPress={leaveCashier} />
    </View>
  );
}
