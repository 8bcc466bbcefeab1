/*
 * Gathers balances, casino bonus, payment permissions and transfer status from their hooks and
 * lays them out from top to bottom: amounts, breakdown, warnings, buttons, notices. Nothing is
 * fetched or calculated in the views below; they get amounts in cents and format them. The local
 * state only remembers what the player has opened: the cash breakdown in place, the bonus
 * explanation in a popup.
 */
import { openDepositImperative, openWithdrawal } from '@varantis/cashier/open';
import {
  FeatureFlaggedPendingWithdrawalsBanner,
  useInitializePendingWithdrawalsQuery,
} from '@varantis/cashier/pending';
import { useUser } from '@varantis/core-auth';
import { headerRewards$ } from '@varantis/global-header';
import { BonusBalanceInfoPopup } from '@varantis/reward-center/bonusBalance';
import { useValue } from '@varantis/state';
import { Button } from '@varantis/ui/Button';
import { Callout } from '@varantis/ui/Callout';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { useState } from 'react';
import { View } from 'react-native';
import { useAccountMenuConfig } from '../menu/AccountMenuProvider';
import { movingTexts } from '../transfer/transferTexts';
import { useMultiStateTransferStatus } from '../transfer/useMultiStateTransferStatus';
import { BalanceDisplay } from './BalanceDisplay';
import { NonPlayableBalanceWarning } from './NonPlayableBalanceWarning';
import { PlayableBalanceBreakdown } from './PlayableBalanceBreakdown';
import { useAccountHeaderBalanceInfo } from './useAccountHeaderBalanceInfo';
import { usePayments } from './usePayments';
import { WarningCard } from './WarningCard';

interface InfoButtonProps {
  /**
   * The button's only name for a screen reader, since the icon is marked as decorative.
   */
  label: string;
  /** Of what opens in place, below the amount. */
  isOpen?: boolean;
  onPress: () => void;
}

/**
 * Serves both balances. The cash one passes `isOpen`, because its breakdown unfolds in the page;
 * the bonus one opens a popup and leaves it undefined, so no expanded state is announced. The
 * `hitSlop` widens the touch area by 12 on each side without moving the layout.
 */
function InfoButton({ label, isOpen, onPress }: InfoButtonProps) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-expanded={isOpen}
      hitSlop={12}
      className="size-6 items-center justify-center"
      onPress={onPress}
    >
      <Icon name="icon_ui_info" size="sm" color="fg-moderate" decorative />
    </Pressable>
  );
}

/** The app's header counts it with the cash. */
function CasinoBonusBalance({ cents }: { cents: number }) {
  // Lives in this component, which is mounted only while the bonus is above zero. If the bonus
  // drops to zero, an open popup goes with it and the state starts afresh next time.
  const [isExplained, setIsExplained] = useState(false);
  return (
    <View className="grow">
      <BalanceDisplay
        shouldShowLoading={false}
        iconName="icon_ui_casino"
        label="Casino Bonus Balance"
        amountInCents={cents}
      >
        <InfoButton label="Casino bonus balance information" onPress={() => setIsExplained(true)} />
      </BalanceDisplay>
      <BonusBalanceInfoPopup open={isExplained} onClose={() => setIsExplained(false)} />
    </View>
  );
}

/** The player's money, above the entries of the account menu. */
export function AccountRootHeader() {
  // Called for its effect alone; the result isn't used here.
  useInitializePendingWithdrawalsQuery({ entryPoint: 'account-menu' });
  const { kycSlot, hideActions } = useAccountMenuConfig();
  const { user } = useUser();
  // `withdrawableCents` is undefined until the breakdown has been read, and the offer of a
  // withdrawal then falls back to the playable amount. With `hideActions` set, undefined and 2500
  // playable cents show the button. A withdrawable amount of 0 doesn't, because ?? passes over
  // null and undefined but keeps 0.
  const balance = useAccountHeaderBalanceInfo();
  const casinoBonusCents = useValue(headerRewards$.casinoBonusCents);
  // The second argument is true only with accounts in more than one universe; without a user the
  // count is 0, which gives false.
  const transfer = useMultiStateTransferStatus(user?.globalId, (user?.multiverse.length ?? 0) > 1);
  // Offered and allowed are two things: the `is…Offered` values decide whether a button is there,
  // the `can…` values whether it can be pressed. A payment that is offered but not permitted keeps
  // its button, disabled.
  const payments = usePayments();
  const [isBreakdownOpen, setIsBreakdownOpen] = useState(false);
  // A cool-off or `hideActions` is enough to take Deposit away. The cool-off has no say in the
  // withdrawal below, so a player on a break can still reach their money.
  const isDepositOffered = payments.isDepositOffered && !hideActions;
  // Whoever has money can ask for it, also before their identity is verified.
  const isWithdrawalOffered = !hideActions || (balance.withdrawableCents ?? balance.playableCents ?? 0) > 0;

  // Blocks without content are left out whole, and so is the button row when neither payment is
  // offered: an empty row would still take up a gap of the column.
  return (
    <View className="gap-md pb-md">
      {/* One below the other where a large amount leaves no space beside it. */}
      <View className="flex-row flex-wrap gap-x-md">
        <View className="grow">
          <BalanceDisplay
            shouldShowLoading={balance.isLoading}
            iconName="icon_ui_wallet"
            label="Cash Balance"
            amountInCents={balance.playableCents}
          >
            <InfoButton
              label="Cash balance breakdown"
              isOpen={isBreakdownOpen}
              onPress={() => setIsBreakdownOpen(!isBreakdownOpen)}
            />
          </BalanceDisplay>
        </View>
        {casinoBonusCents > 0 && <CasinoBonusBalance cents={casinoBonusCents} />}
      </View>
      {isBreakdownOpen && (
        <PlayableBalanceBreakdown
          withdrawableFundsInCents={balance.withdrawableCents}
          fundsTiedToPromotionsInCents={balance.tiedToPromotionsCents}
        />
      )}
      {payments.warning && (
        <Callout status="alert" title={payments.warning} showPrimaryCta={false} showSecondaryCta={false} />
      )}
      {(isDepositOffered || isWithdrawalOffered) && (
        <View className="flex-row gap-sm">
          {isDepositOffered && (
            <Button
              className="flex-1 px-sm"
              size="lg"
              text="Deposit"
              disabled={!payments.canDeposit}
              onPress={() => void openDepositImperative('ACCOUNT')}
            />
          )}
          {isWithdrawalOffered && (
            <Button
              className="flex-1 px-sm"
              size="lg"
              type="secondary"
              text="Withdraw"
              disabled={!payments.canWithdraw}
              onPress={() => void openWithdrawal()}
            />
          )}
        </View>
      )}
      {kycSlot}
      <FeatureFlaggedPendingWithdrawalsBanner />
      {transfer.balanceStatus === 'multistate_warning' && <WarningCard {...movingTexts(transfer.error)} />}
      {balance.nonPlayableCents > 0 && (
        <NonPlayableBalanceWarning
          nonPlayableBalanceInCents={balance.nonPlayableCents}
          playableBalanceInCents={balance.playableCents}
          fundSource={balance.fundSource}
        />
      )}
    </View>
  );
}
