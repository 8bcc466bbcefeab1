import { NewButtons } from '@varantis/ui/Button';
import { LAYER_Z_INDEX } from '@varantis/ui/Layer';
import { Overlay } from '@varantis/ui/Overlay';
import { Body, Heading } from '@varantis/ui/Typography';
import { View } from 'react-native';

import { WaysOut } from '../holding/WaysOut';
import { formatSessionDuration } from './realityCheckRules';
import { useRealityCheckDuration } from './useRealityCheckInterval';
import { useRealityCheckNotification } from './useRealityCheckNotification';

const Fact = ({ label, value }: { label: string; value: string }) => (
  <View className="flex-1 items-center gap-2xs rounded-md bg-bg-layer-two p-sm">
    <Body size="sm" color="fg-moderate">
      {label}
    </Body>
    <Heading size="md-bold">{value}</Heading>
  </View>
);

/** Interrupts the game to say how long the player has been at it, and for how much. */
export function RealityCheckNotification() {
  const { activeDuration } = useRealityCheckDuration();
  const { isOpen, onClose, sessionSeconds, stateFullName, amountWagered } = useRealityCheckNotification(activeDuration);
  return (
    <Overlay
      open={isOpen}
      // It comes in the middle of play, and a tap that was meant for a price must not take it away unread.
      stayOpen
      mustBeRead
      showClose={false}
      zIndex={LAYER_Z_INDEX.notice}
      content={{
        title: 'Reality Check',
        primaryCta: 'Keep Playing',
        primaryButton: { onPress: onClose },
        belowCtas: (
          <NewButtons>
            <WaysOut isStuck={false} logOut="Log Out" />
          </NewButtons>
        ),
      }}
    >
      <Body className="text-center">
        {`This is how long you have been playing${stateFullName && ` in ${stateFullName}`}. Is it time for a break?`}
      </Body>
      <View className="flex-row gap-sm">
        <Fact label="Time logged in" value={formatSessionDuration(sessionSeconds)} />
        <Fact label="Wagered" value={amountWagered || '–'} />
      </View>
    </Overlay>
  );
}
