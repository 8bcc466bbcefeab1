/*
 * Closes the account from one view: choosing a reason enables the button, the button opens a last
 * question, and the answer to it sends the request. The question stays open with its button locked
 * until the request has ended. Then either the success page takes the place of the form, or the
 * form shows an error text and the player can ask again. `isAsking` and `error` belong to the
 * view, while pending, success and lost come from `close`.
 */
import { shortBrandName } from '@varantis/core-buildtime-config';
import {
  trackCloseAccountConfirmed,
  trackCloseAccountError,
  trackCloseAccountSuccess,
} from '@varantis/account-flow/analytics';
import { useOnFirstShow } from '@varantis/account-flow';
import { ViewLayout } from '@varantis/account-flow/views';
import { Button } from '@varantis/ui/Button';
import { Overlay } from '@varantis/ui/Overlay';
import { Body, Heading } from '@varantis/ui/Typography';
import { useState } from 'react';
import { View } from 'react-native';
import { ClosureFindingOut } from './ClosureFindingOut';
import { MoneyLeft } from './MoneyLeft';
import { ReasonList, useChosenReason } from './ReasonList';
import { useCloseAccountMutation } from './useClosure';

const FAILED = 'We were unable to close your account. Please try again or contact Customer Support.';

interface ConfirmModalProps {
  isLoading: boolean;
  onConfirm: () => void;
  onDismiss: () => void;
}

/**
 * `isLoading` changes the text and the accessibility label of the button together, so that a
 * screen reader tells of the wait as well.
 */
const CloseAccountConfirmModal = ({ isLoading, onConfirm, onDismiss }: ConfirmModalProps) => (
  <Overlay
    open
    type="modal"
    mustBeRead
    size="sm"
    textAlign="center"
    onOpenChange={(isOpen) => {
      if (!isOpen) onDismiss();
    }}
    content={{
      title: 'ARE YOU SURE?',
      body: `Once your account is closed you will no longer be able to bet with ${shortBrandName} or open a new account.`,
      primaryCta: isLoading ? 'Closing...' : 'YES, CLOSE MY ACCOUNT',
      primaryButton: {
        accessibilityLabel: isLoading ? 'Closing your account' : 'Yes, close my account',
        disabled: isLoading,
        onPress: onConfirm,
      },
      ids: { ctas: { primary: { testID: 'close-account-confirm-button' } } },
    }}
  />
);

/**
 * Takes the place of the whole form, so the account can't be closed a second time from here. The
 * button calls `close.leave`, handed in as `onLogout`.
 */
function CloseAccountSuccess({ onLogout }: { onLogout: () => void }) {
  useOnFirstShow(trackCloseAccountSuccess);
  return (
    <View className="flex-1 items-center justify-center gap-md px-lg" role="status">
      <Heading size="lg-bold" className="text-center" role="heading">
        Your account has been successfully closed.
      </Heading>
      <Body color="fg-moderate" className="text-center">
        Any outstanding wagers will not be voided, they will be played through and any winnings will be returned to you.
      </Body>
      <Button fluid size="lg" type="primary" text="Logout" onPress={onLogout} />
    </View>
  );
}

/** A reason, a last question, and the end of the account. */
export function CloseAccountView() {
  const { reasons, reason, choose } = useChosenReason();
  const close = useCloseAccountMutation();
  const [isAsking, setIsAsking] = useState(false);
  const [error, setError] = useState<string | null>(null);

  function confirm(): void {
    // Comes before the tracking, so that a press dropped here is not counted as a confirmation.
    if (close.isPending) return;
    trackCloseAccountConfirmed();
    // Takes away the text of the last failure, which would otherwise stand behind the question
    // during the new attempt.
    setError(null);
    close.mutate(reason?.id, {
      // Runs after success and failure alike. After a failure the question has to go, since the
      // error text is drawn in the form beneath it.
      onSettled: () => setIsAsking(false),
      onError: () => {
        trackCloseAccountError();
        // The failure itself is not looked at: whatever went wrong, the player reads the same
        // text.
        setError(FAILED);
      },
    });
  }

  // Success is asked for before lost, so a known good end wins over the waiting view. Both returns
  // stand below the hooks, whose order must not change between drawings.
  if (close.isSuccess) return <CloseAccountSuccess onLogout={close.leave} />;
  if (close.isLost) return <ClosureFindingOut isOverdue={close.isOverdue} />;
  return (
    <ViewLayout title="Why do you want to close your account?" titleBold>
      <ReasonList reasons={reasons} value={reason?.id} onChange={choose} />
      <View className="mt-md">
        <MoneyLeft />
      </View>
      {error ? (
        <Body color="status-negative" role="alert" className="mt-md">
          {error}
        </Body>
      ) : null}
      <View className="mt-lg">
        <Button
          fluid
          size="lg"
          type="primary"
          text="Close Account"
          testID="close-account-button"
          disabled={!reason}
          onPress={() => setIsAsking(true)}
        />
      </View>
      {isAsking ? (
        <CloseAccountConfirmModal
          isLoading={close.isPending}
          onConfirm={confirm}
          onDismiss={() => setIsAsking(false)}
        />
      ) : null}
    </ViewLayout>
  );
}
