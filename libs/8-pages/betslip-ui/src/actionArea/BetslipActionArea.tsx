import { useFlag } from '@varantis/feature-flags';
import { View } from 'react-native';
import { BetslipMessages } from './BetslipMessages';
import { BettingDisabledBanner } from './BettingDisabledBanner';
import { BlockedAction } from './BlockedAction';
import { GeoRoadblock } from './GeoRoadblock';
import { AutoAcceptConfirmationModal, OddsSettingsRow, useOddsSettingsToggle } from './OddsSettingsRow';
import { PlaceBetButton } from './PlaceBetButton';
import type { BetslipAction } from '@varantis/betslip-data/actionState';
import type { BetslipPlayerProps } from './types';
import { useBetslipActionArea, useForgottenRefusal } from './useBetslipActionArea';
import { WagerTaxRow } from './WagerTaxRow';

interface BetslipActionAreaProps extends BetslipPlayerProps {
  isQuickBet: boolean;
  /** While a stake is typed, the keys need the room more than the settings do. */
  isCompact?: boolean;
  onAction?: (action: BetslipAction) => void;
}

/** The foot of the betslip: places the bets, or says what is in the way and leads past it. */
export function BetslipActionArea(props: BetslipActionAreaProps) {
  const { isQuickBet, isCompact = isQuickBet, onAction, balance = 0 } = props;
  const { block, geoStatus, alert, taxes, costCents, description } = useBetslipActionArea(props);
  useForgottenRefusal();
  const { value: isNotYetOpen } = useFlag('ff_bettingOpensSoon');
  const oddsSettings = useOddsSettingsToggle();

  function press(action: BetslipAction) {
    if (action === 'login' && props.onLoginPress) props.onLoginPress();
    else if (action === 'deposit' && props.onDepositPress) props.onDepositPress(costCents, Math.round(balance * 100));
    else if (action === 'confirmIdentity' && props.onConfirmIdentityPress) props.onConfirmIdentityPress();
    else onAction?.(action);
  }

  // The blocking part says two of them itself, and the quick bet's only card its own error. A changed
  // price is no matter while something else has to be solved first.
  const isSaidElsewhere =
    alert &&
    (['not-authenticated', 'cool-off'].includes(alert.id) ||
      (block && alert.id === 'auto-accept') ||
      (isQuickBet && alert.id.startsWith('sel-')));
  return (
    <View className={`gap-xs px-md pb-sm ${isQuickBet ? '' : 'pt-sm'}`} testID="betslip-action-area">
      <BetslipMessages alerts={alert && !isSaidElsewhere ? [alert] : []} keepsRoom={isQuickBet && !block} />
      {!isCompact && (
        <OddsSettingsRow
          acceptAllOddsChanges={oddsSettings.acceptAllOddsChanges}
          onToggle={oddsSettings.onToggle}
          onOddsSettingsPress={props.onOddsSettingsPress}
        />
      )}
      <WagerTaxRow taxes={taxes} />
      {isNotYetOpen ? (
        <BettingDisabledBanner onLearnMore={props.onLearnMore} />
      ) : block === 'location' ? (
        <GeoRoadblock status={geoStatus} onRetry={props.onGeoRetry} onHelp={props.onGeoHelp} />
      ) : block ? (
        <BlockedAction state={block} hasTaxes={taxes.length > 0} onPress={press} />
      ) : (
        <PlaceBetButton description={description} onAction={press} />
      )}
      <AutoAcceptConfirmationModal
        open={oddsSettings.isModalOpen}
        onConfirm={oddsSettings.onConfirmDisable}
        onDismiss={oddsSettings.onDismissModal}
      />
    </View>
  );
}
