/*
 * Tells a player that their identity is confirmed and offers what comes next, a deposit or the way
 * on. Until `useVerified` returns a truthy value only `Waiting` is drawn, so `Verified`, and with
 * it `useSuccess`, doesn't run before that. `Verified` then takes its data and handlers from
 * `useSuccess` and passes the offer down to `Offer`. A finished cashier entry, the "Start" button
 * and the end of the break screen share the handler `leave`.
 */
import { getBrandWords } from '@varantis/core-buildtime-config';
import { FTQDCashierEntry } from '@varantis/cashier/firstDeposit';
import { Button } from '@varantis/ui/Button';
import { Body, Heading } from '@varantis/ui/Typography';
import { View } from 'react-native';
import { useSuccess } from './useSuccess';
import { useVerified } from './useVerified';
import { VerificationNews, VerifiedOnBreak } from './VerificationNews';
import { Waiting } from './Waiting';

function Offer({ offer, isClaimOpen }: Pick<ReturnType<typeof useSuccess>, 'offer' | 'isClaimOpen'>) {
  // An open claim goes before the texts: even an offer that already has a headline stays hidden
  // until the claim is settled.
  if (isClaimOpen) {
    return (
      <Body size="sm" color="fg-moderate" className="text-center">
        We’re still finding out whether you get your welcome offer. You can go on meanwhile.
      </Body>
    );
  }
  const texts = offer?.successScreenData;
  // The headline decides. When it is missing or empty nothing is drawn, even if there is a
  // subheadline.
  if (!texts?.headlineForBackUpContent) return null;
  return (
    <View className="mt-2xs w-full items-center gap-2xs rounded-lg bg-bg-primary-minimal px-md py-sm">
      <Heading size="md-bold" className="text-center">
        {texts.headlineForBackUpContent}
      </Heading>
      {texts.subheadlineForBackUpContent ? (
        <Body size="sm" color="fg-moderate" className="text-center">
          {texts.subheadlineForBackUpContent}
        </Body>
      ) : null}
    </View>
  );
}

function Verified() {
  const { leave, deposit, asksForDeposit, isCoolingOff, offer, isClaimOpen } = useSuccess();
  // The sentence takes the verb as it is, while the button raises the first letter of the gerund:
  // "playing" would give "Start Playing".
  const { verb, gerund } = getBrandWords();
  if (isCoolingOff) return <VerifiedOnBreak onDone={leave} />;
  // `asksForDeposit` changes two things together: the cashier entry replaces the deposit button,
  // and the taller footer costs the picture its place on a desktop or a low phone.
  return (
    <VerificationNews
      hasLongFooter={asksForDeposit}
      icon="icon_ui_checkmark"
      title="You're verified!"
      text={`Your identity is confirmed. You can now deposit, ${verb} and withdraw.`}
      footer={
        <View className="gap-xs">
          {asksForDeposit ? (
            <FTQDCashierEntry onComplete={leave} />
          ) : (
            <Button fluid size="lg" text="Make a Deposit" testID="verification-success-deposit" onPress={deposit} />
          )}
          <Button
            fluid
            size="lg"
            type="minimal"
            text={`Start ${gerund.charAt(0).toUpperCase()}${gerund.slice(1)}`}
            testID="verification-success-done"
            onPress={leave}
          />
        </View>
      }
    >
      <Offer {...{ offer, isClaimOpen }} />
    </VerificationNews>
  );
}

/** Shown once to each player. */
export const SuccessScreen = () => (useVerified() ? <Verified /> : <Waiting />);
