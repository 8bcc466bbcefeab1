/*
 * Fills the wait while traders have the bet, and the short gap between acceptance and receipt. The
 * state picks the text, and the expiration date decides between a countdown and a spinner. An
 * accepted bet gets a frame without buttons, while the other states can be left for the betslip.
 */
import type { ReferralState } from '@varantis/betslip-data/referral';
import { Button } from '@varantis/ui/Button';
import { Loading } from '@varantis/ui/Loading';
import { View } from 'react-native';
import { BetAuthTimerView } from './BetAuthTimerView';
import { ReferralFrame } from './ReferralFrame';

/**
 * States missing here, such as 'betReferred', fall back to SENT.
 */
const TEXTS: Partial<Record<ReferralState, [title: string, message: string]>> = {
  inReview: ['A trader is looking at your bet', 'You will see the answer here.'],
  accepted: ['Your bet was accepted', 'We are getting your receipt.'],
};
const SENT = ['Your bet is with our traders', 'A bet of this size is checked before it is placed.'] as const;

interface BetReferredViewProps {
  state: ReferralState;
  expirationDate: string | null;
  onReturnToBetslip: () => void;
}

export function BetReferredView({ state, expirationDate, onReturnToBetslip }: BetReferredViewProps) {
  const [title, message] = TEXTS[state] ?? SENT;
  // The receipt follows at once, so there is nothing to leave.
  if (state === 'accepted') {
    return (
      <ReferralFrame title={title} message={message}>
        <View className="items-center">
          <Loading size="lg" />
        </View>
      </ReferralFrame>
    );
  }
  // Leaving does not promise that the bet is withdrawn, hence the note. Without an expiration date
  // there is nothing to count down to, so the spinner stands in for the timer.
  return (
    <ReferralFrame
      title={title}
      message={message}
      note="If you go back now, your bet may still be accepted. Check My Bets before you place it again."
      buttons={
        <View className="flex-1">
          <Button text="Return to Betslip" type="secondary" fluid onPress={onReturnToBetslip} />
        </View>
      }
    >
      <View className="items-center">
        {expirationDate ? <BetAuthTimerView expirationDate={expirationDate} /> : <Loading size="lg" />}
      </View>
    </ReferralFrame>
  );
}
