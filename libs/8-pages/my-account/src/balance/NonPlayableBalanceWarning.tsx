/*
 * Tells the player that part of their money can't be wagered in the current jurisdiction, where it
 * came from, and how the total splits up. Amounts and source come from the parent; only the
 * jurisdiction's name is read here.
 */
import { formatDollarDisplay, useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { Icon } from '@varantis/ui/Icon';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';

interface NonPlayableBalanceWarningProps {
  /**
   * Not checked here: the account header renders the warning only for an amount above zero.
   */
  nonPlayableBalanceInCents: number;
  /**
   * Null while the cash balance is unknown, which can happen while the other amount is already
   * there.
   */
  playableBalanceInCents: number | null;
  /** Where the money came from that can't be staked here. */
  fundSource: string;
}

export function NonPlayableBalanceWarning(props: NonPlayableBalanceWarningProps) {
  const { jurisdictionDisplay } = useCurrentJurisdiction();
  // Formatted once for two places, the heading and the totals, so both read the same.
  const nonPlayable = formatDollarDisplay(props.nonPlayableBalanceInCents);
  const playable = formatDollarDisplay(props.playableBalanceInCents);
  return (
    <View className="gap-xs rounded-lg border border-status-alert bg-status-alert-minimal p-md">
      <View className="flex-row items-center gap-xs">
        <Icon name="ui_warning" size="md" color="status-alert" decorative />
        <Body size="md-bold" className="flex-1">{`Non-Playable Balance: ${nonPlayable}`}</Body>
      </View>
      <Body size="sm">
        {`In compliance with state regulations, you cannot wager funds deposited from ${props.fundSource} in ${jurisdictionDisplay ?? ''}.`}
      </Body>
      <View>
        <Body size="sm-bold">{`Playable Balance: ${playable}`}</Body>
        <Body size="sm-bold">{`Non-Playable Balance: ${nonPlayable}`}</Body>
      </View>
    </View>
  );
}
