/*
 * Tells the player that a referred bet was refused, ran out of time or was lost track of, under a
 * warning icon. The state selects a title and message from a table, and two buttons hand the way
 * out to the caller's callbacks.
 */
import type { ReferralState } from '@varantis/betslip-data/referral';
import { Button } from '@varantis/ui/Button';
import { Icon } from '@varantis/ui/Icon';
import { View } from 'react-native';
import { ReferralFrame } from './ReferralFrame';

/**
 * Shared by the timeout and the lost-track texts: in both the bet's outcome is unknown, and
 * placing it again could mean two bets.
 */
const MAY_BE_PLACED = 'It may still be accepted, so check My Bets before you place it again.';
const REFUSED = [
  'Your bet was not accepted',
  'The trader did not take this bet. Your selections are still in the betslip.',
] as const;
/**
 * Partial on purpose of the lookup below: a state without an entry still gets a text.
 */
const TEXTS: Partial<Record<ReferralState, readonly [title: string, message: string]>> = {
  rejection: REFUSED,
  timeout: ['No answer in time', `Our traders did not get to your bet. ${MAY_BE_PLACED}`],
};
const LOST = ['We lost track of your bet', MAY_BE_PLACED] as const;

interface BetReferralErrorViewProps {
  state: ReferralState;
  onRouteToMyBets: () => void;
  onReturnToBetslip: () => void;
}

export function BetReferralErrorView({ state, onRouteToMyBets, onReturnToBetslip }: BetReferralErrorViewProps) {
  // 'timeout' gives 'No answer in time'; 'offerExpired' has no entry and would give `LOST`.
  const [title, message] = TEXTS[state] ?? LOST;
  return (
    <ReferralFrame
      title={title}
      message={message}
      buttons={
        <>
          <View className="min-w-36 flex-1">
            <Button text="Return to Betslip" fluid onPress={onReturnToBetslip} />
          </View>
          <View className="min-w-36 flex-1">
            <Button text="View My Bets" type="secondary" fluid onPress={onRouteToMyBets} />
          </View>
        </>
      }
    >
      <View className="items-center">
        <Icon name="icon_ui_warning" size={48} color="status-alert" />
      </View>
    </ReferralFrame>
  );
}
