/*
 * Stacks the notices above the method lists, in a fixed order: deposit notice, general message,
 * daily limit, quota. The texts come from the store, and each banner drawn here vanishes when its
 * text is absent, so both screens can include the stack unconditionally.
 */
import { Body } from '@varantis/ui/Body';
import { View } from 'react-native';
import { DepositNotice } from '../deposit/submit/DepositNotice';
import { StatusBanner } from '../parts/StatusBanner';
import { dismissDailyDepositLimitBanner } from '../store/navigation';
import { useCashierStore } from '../store/useCashierStore';

function DailyDepositLimitBanner() {
  const banner = useCashierStore(({ paymentMethods }) => paymentMethods.dailyDepositLimit?.methodListBanner);
  // The dismissal lives in the store and not in this component, so going from the quick to the
  // full screen does not by itself bring the banner back.
  const isDismissed = useCashierStore((state) => state.dailyDepositLimitBannerDismissed);
  if (!banner || isDismissed) return null;
  return (
    <StatusBanner
      type="info"
      testID="daily-deposit-limit-banner"
      dismissible
      onDismiss={dismissDailyDepositLimitBanner}
      message={
        <View className="gap-2xs">
          <Body size="md-bold" color="status-informational">
            {banner.title}
          </Body>
          <Body size="sm">{banner.body}</Body>
        </View>
      }
    />
  );
}

/** What the player should know before they choose a method. */
export function MethodViewCallouts() {
  // Each selector picks one value, so a change elsewhere in the store need not render this again.
  // An empty text hides its banner too.
  const message = useCashierStore(({ paymentMethods }) => paymentMethods.message);
  const quotaMessage = useCashierStore(({ paymentMethods }) => paymentMethods.quotaBannerMessage);
  return (
    <>
      <DepositNotice />
      {message ? <StatusBanner type="warning" message={message} testID="methods-error-banner" /> : null}
      <DailyDepositLimitBanner />
      {quotaMessage ? <StatusBanner type="warning" message={quotaMessage} testID="quota-restriction-banner" /> : null}
    </>
  );
}
