/*
 * Welcomes a verified player and offers a first deposit or the start of play. The outer component
 * waits for the verification, and the inner one takes its texts, flags and handlers from a single
 * hook.
 */
import { FTQDCashierEntry } from '@varantis/cashier/firstDeposit';
import { Button } from '@varantis/ui/Button';
import { Link } from '@varantis/ui/Link';
import { View } from 'react-native';
import { useRewardsSuccess } from './useRewardsSuccess';
import { useVerified } from './useVerified';
import { VerificationNews, VerifiedOnBreak } from './VerificationNews';
import { Waiting } from './Waiting';

function Verified() {
  const success = useRewardsSuccess();
  // Comes before the offers, so a player on a break is handed only the way out.
  if (success.isCoolingOff) return <VerifiedOnBreak onDone={success.leave} />;
  return (
    <VerificationNews
      hasLongFooter={!success.showButtonsOnly}
      icon="icon_ui_rewards"
      title={success.headline ?? "You're verified!"}
      text={success.subHeadline ?? 'Your account is ready, and your rewards come with you.'}
      footer={
        <View className="gap-xs">
          {success.showButtonsOnly ? (
            <Button fluid size="lg" text="Make a Deposit" onPress={success.handleDeposit} />
          ) : (
            <FTQDCashierEntry onComplete={success.leave} />
          )}
          <Button fluid size="lg" type="minimal" text="Play Now" onPress={success.handlePlayNow} />
        </View>
      }
    >
      <Link onPress={success.handleMoreInfo}>{success.detailsLinkText}</Link>
    </VerificationNews>
  );
}

/**
 * Two components, because a hook can't be called under a condition: useRewardsSuccess first runs
 * when the player is verified and the inner one mounts.
 */
export const RewardsSuccess = () => (useVerified() ? <Verified /> : <Waiting />);
