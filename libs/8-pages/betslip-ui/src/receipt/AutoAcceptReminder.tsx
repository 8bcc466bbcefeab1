import {
  setAutoAcceptReminderDismissDate,
  shouldShowAutoAcceptReminder,
  useBettingPreferenceMutation,
} from '@varantis/betslip-data/preferences';
import { betslipStore$ } from '@varantis/betslip-data/store';
import { observable, useValue } from '@varantis/state';
import { Callout } from '@varantis/ui/Callout';
import { useEffect, useState } from 'react';

/** The last bet had to wait for the player to accept its new price. */
export const wasPriceAccepted$ = observable(false);

/** Offered with the receipt of such a bet, and for a month not again once it was answered. */
export function AutoAcceptReminder() {
  const wasPriceAccepted = useValue(wasPriceAccepted$);
  const preference = useValue(betslipStore$.oddsPreference);
  const { mutate } = useBettingPreferenceMutation();
  const [isDue, setIsDue] = useState(false);
  useEffect(() => void shouldShowAutoAcceptReminder().then(setIsDue), []);
  if (!isDue || !wasPriceAccepted || preference === 'acceptAll') return null;
  const dismiss = () => {
    setIsDue(false);
    void setAutoAcceptReminderDismissDate();
  };
  return (
    <Callout
      status="info"
      title="Bet without waiting?"
      description="Odds move all the time. You can accept all changes automatically, and change your mind in the odds settings."
      showPrimaryCta
      primaryCta={{
        text: 'Accept All Odds Changes',
        onPress: () => {
          mutate('acceptAll');
          dismiss();
        },
      }}
      showDismiss
      onClose={dismiss}
    />
  );
}
