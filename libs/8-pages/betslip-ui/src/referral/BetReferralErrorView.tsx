/*
 * Tells the player that a bet was refused, got no answer in time or was lost, and offers two ways
 * out. The state decides both the text and which button leads. The presses go straight to the
 * callbacks, so ending the review is left to the caller.
 */
import type { ReferralState } from '@varantis/betslip-data/referral';
import { Button } from '@varantis/ui/Button';
import { Icon } from '@varantis/ui/Icon';
import { View } from 'react-native';
import { ReferralFrame } from './ReferralFrame';

const MAY_BE_PLACED = 'It may still be accepted, so check My Bets before you place it again.';
const REFUSED = [
  'Your bet was not accepted',
  'The trader did not take this bet. Your selections are still in the betslip.',
] as const;
const TEXTS: Partial<Record<ReferralState, readonly [title: string, message: string]>> = {
  rejection: REFUSED,
  timeout: ['No answer in time', `Our traders did not get to your bet. ${MAY_BE_PLACED}`],
};
/**
 * Used for any state without an entry in TEXTS, such as 'error', so an unmapped state warns of a
 * possible bet instead of showing nothing.
 */
const LOST = ['We lost track of your bet', MAY_BE_PLACED] as const;

interface BetReferralErrorViewProps {
  state: ReferralState;
  onRouteToMyBets: () => void;
  onReturnToBetslip: () => void;
}

export function BetReferralErrorView({ state, onRouteToMyBets, onReturnToBetslip }: BetReferralErrorViewProps) {
  const [title, message] = TEXTS[state] ?? LOST;
  // The first entry becomes the primary button. A rejection keeps this order and leads with Return
  // to Betslip; a timeout reverses it and leads with View My Bets.
  const ways = [
    { text: 'Return to Betslip', onPress: onReturnToBetslip },
    { text: 'View My Bets', onPress: onRouteToMyBets },
  ];
  // While the bet may have been placed, the slip is not where the player should go first.
  if (state !== 'rejection') ways.reverse();
  return (
    <ReferralFrame
      title={title}
      message={message}
      buttons={ways.map(({ text, onPress }, index) => (
        <View key={text} className="min-w-40 flex-1">
          <Button text={text} type={index === 0 ? 'primary' : 'secondary'} fluid onPress={onPress} />
        </View>
      ))}
    >
      <View className="items-center">
        <Icon name="icon_ui_warning" size={48} color="status-alert" />
      </View>
    </ReferralFrame>
  );
}
