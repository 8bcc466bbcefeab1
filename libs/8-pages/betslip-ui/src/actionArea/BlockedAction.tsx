/*
 * Shows what keeps the player from betting, with the words taken from blockingTexts: as a button
 * where that table names a way out, as plain text where there is only waiting. A press passes the
 * table's action to onPress, and the caller carries it out.
 */
import { isWagerTaxEnabled } from '@varantis/betslip-data/preferences';
import { Button } from '@varantis/ui/Button';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';
import { type BlockingState, blockingTexts } from './blockingStates';
import type { BetslipAction } from '@varantis/betslip-data/actionState';

interface BlockedActionProps {
  /**
   * A location problem has no entry in blockingTexts, so the caller has to sort it out before it
   * gets here.
   */
  state: Exclude<BlockingState, 'location'>;
  hasTaxes: boolean;
  onPress: (action: BetslipAction) => void;
}

/** Why no bet can be placed now, with the way out. */
export function BlockedAction({ state, hasTaxes, onPress }: BlockedActionProps) {
  const { headerTitle, subtitle, button } = blockingTexts[state];
  // "+ tax" is added for missing funds alone, an entry that has a subtitle to extend.
  const isTaxed = state === 'insufficientFunds' && hasTaxes && isWagerTaxEnabled();
  const description = isTaxed ? `${subtitle} + tax` : subtitle;
  return (
    <View role="status" accessibilityLiveRegion="polite" className="items-center gap-xs" testID={`blocked-${state}`}>
      {headerTitle && (
        <Body size="xs-bold" className="text-center">
          {headerTitle}
        </Body>
      )}
      {button ? (
        <Button
          size="lg"
          fluid
          text={button.text}
          description={description}
          accessibilityHint={description}
          onPress={() => onPress(button.action)}
        />
      ) : (
        <Body size="xs" className="text-center">
          {description}
        </Body>
      )}
    </View>
  );
}
