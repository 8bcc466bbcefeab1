/*
 * Lets the player take a break or close the account, and puts the offer of a chat in between when
 * the chosen reason has `directToSupport`. A press goes either straight to `submit` or to the
 * support sheet, whose close button ends in `submit` as well; a failure opens the error sheet, and
 * its retry submits again. `sheet` says which of these two modals is open, `told` gathers facts
 * for the tracking events, and the state of the request comes from `close`, which decides whether
 * the form, the waiting view or the confirmation is drawn.
 */
import { getBrandWords } from '@varantis/core-buildtime-config';
import {
  trackAccountClosureCompleted,
  trackAccountClosureCsModalBypassed,
  trackAccountClosureCsModalViewed,
  trackAccountClosureErrorRetryTapped,
  trackAccountClosureFailed,
  trackCloseAccountConfirmed,
  trackCloseAccountError,
  trackCloseAccountSuccess,
} from '@varantis/account-flow/analytics';
import { useOnFirstShow } from '@varantis/account-flow';
import { ACCOUNT_PATHS, type AccountViewProps } from '@varantis/account-flow/menu';
import { ViewLayout } from '@varantis/account-flow/views';
import { getPlayableCashBalanceInCents } from '@varantis/core-auth';
import liveChatService from '@varantis/live-chat';
import { platformNow } from '@varantis/platform';
import { Button } from '@varantis/ui/Button';
import { Overlay } from '@varantis/ui/Overlay';
import { Body, Heading } from '@varantis/ui/Typography';
import { useRouter } from 'expo-router';
import { useRef, useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { AccountClosureErrorScreen } from './AccountClosureErrorScreen';
import { classifyClosureError } from './classifyClosureError';
import { ClosureFindingOut } from './ClosureFindingOut';
import { MoneyLeft } from './MoneyLeft';
import { ReasonList, useChosenReason } from './ReasonList';
import { closureReasonSlug, useCloseAccountMutation } from './useClosure';

const OptionSection = (props: { title: string; description: string; children: ReactNode }) => (
  <View className="gap-md rounded-md bg-bg-layer-one p-md">
    <View className="gap-2xs">
      <Heading size="xl-bold" role="heading">
        {props.title}
      </Heading>
      <Body color="fg-moderate">{props.description}</Body>
    </View>
    {props.children}
  </View>
);

interface SupportModalProps {
  isLoading: boolean;
  onChat: () => void;
  onCloseAccount: () => void;
  onDismiss: () => void;
}

/**
 * Stays open while the request runs, because `declineChat` submits without shutting it. That is
 * why `isLoading` locks both buttons and turns the second one's text into 'Closing...'. Success
 * shuts the modal, and a failure puts the error sheet in its place.
 */
const CloseAccountSupportModal = ({ isLoading, onChat, onCloseAccount, onDismiss }: SupportModalProps) => (
  <Overlay
    open
    type="modal"
    size="sm"
    textAlign="center"
    ctaInline={false}
    mustBeRead
    onOpenChange={(isOpen) => {
      if (!isOpen) onDismiss();
    }}
    content={{
      title: 'Would you like to speak to a live agent to help resolve your issue?',
      body: "We're sorry you're having an issue. Would you like to speak with a live agent?",
      primaryCta: 'Chat',
      primaryButton: { accessibilityLabel: 'Chat with a live agent', disabled: isLoading, onPress: onChat },
      secondaryCta: isLoading ? 'Closing...' : 'Close Account',
      secondaryButton: {
        type: 'destructive',
        accessibilityLabel: 'Close Account',
        disabled: isLoading,
        onPress: onCloseAccount,
      },
      ids: {
        ctas: {
          primary: { testID: 'close-account-support-chat-button' },
          secondary: { testID: 'close-account-support-close-link' },
        },
      },
    }}
  />
);

/**
 * Drawn over the form once the request has succeeded. The success event hangs on the first show of
 * this modal, not on the callback of the request, and dismissing it calls `close.leave`.
 */
function CloseAccountConfirmationOverlay({ onDismiss }: { onDismiss: () => void }) {
  useOnFirstShow(trackCloseAccountSuccess);
  return (
    <Overlay
      open
      type="modal"
      size="sm"
      textAlign="center"
      onOpenChange={(isOpen) => {
        if (!isOpen) onDismiss();
      }}
      content={{
        icon: {
          name: 'icon_ui_checkmark_circle',
          size: '2xl',
          color: 'status-positive',
          accessibilityLabel: 'Account closed',
        },
        title: 'Account Closed',
        body: 'If you change your mind, log back in to reactivate your account.',
      }}
    />
  );
}

/**
 * One value for both modals, so that they can't be open together; null means neither.
 */
type Sheet = 'support' | 'error' | null;

/** Offers a break or an agent first, and closes the account at one press. */
export function CloseAccountV2View({ navigationContext }: AccountViewProps) {
  const router = useRouter();
  const { reasons, reason, choose } = useChosenReason();
  const close = useCloseAccountMutation();
  const [sheet, setSheet] = useState<Sheet>(null);
  // The initializer function runs on the first drawing only, so the start time stays the same
  // through later ones.
  const [startedAt] = useState(() => platformNow());
  // A ref, since these values feed tracking and never the screen: changing them needs no new
  // drawing, and the success callback reads them as they are when the answer comes.
  const told = useRef({ cs_modal_shown: false, cs_chat_declined: false, retries: 0 });
  const closure_reason = closureReasonSlug(reason);

  function submit(): void {
    // The button, the declined chat and the retry all end here, so a request under way is checked
    // for in this one place.
    if (close.isPending) return;
    // Taken before the request, so that the event tells of the balance at the time of the attempt.
    // An unknown balance counts as none: null becomes 0 and gives false, while 1250 gives true.
    const had_balance = (getPlayableCashBalanceInCents() ?? 0) > 0;
    trackCloseAccountConfirmed();
    // The support sheet is left open on purpose of its 'Closing...' text; the error sheet is shut,
    // and comes back if this attempt fails too.
    if (sheet === 'error') setSheet(null);
    close.mutate(reason?.id, {
      onSuccess: () => {
        setSheet(null);
        const { cs_modal_shown, cs_chat_declined } = told.current;
        // Counts from the first drawing of the view, failed attempts included, in whole seconds: a
        // difference of 42,600 becomes 43.
        const time_to_complete = Math.round((platformNow() - startedAt) / 1000);
        trackAccountClosureCompleted({
          closure_reason,
          time_to_complete,
          cs_modal_shown,
          cs_chat_declined,
          had_balance,
        });
      },
      onError: (failure) => {
        trackCloseAccountError();
        // The message is taken out because it may be missing and the event is given an empty text
        // then; the other fields pass unchanged.
        const { error_message, ...rest } = classifyClosureError(failure);
        trackAccountClosureFailed({ closure_reason, ...rest, error_message: error_message ?? '' });
        setSheet('error');
      },
    });
  }

  function press(): void {
    // No reason at all would go to `submit` too; the button, disabled until one is chosen, keeps
    // that from happening.
    if (!reason?.directToSupport) {
      submit();
      return;
    }
    // Nothing sets this back, so the completion event still tells of the modal when the player
    // dismisses it and closes the account later with another reason.
    told.current.cs_modal_shown = true;
    trackAccountClosureCsModalViewed(closure_reason);
    setSheet('support');
  }

  function declineChat(): void {
    // Set before `submit`, so that the completion event of this very attempt has it.
    told.current.cs_chat_declined = true;
    trackAccountClosureCsModalBypassed(closure_reason);
    submit();
  }

  function retry(): void {
    // Counted up before it is reported: the first retry is sent as 1, the second as 2.
    told.current.retries += 1;
    trackAccountClosureErrorRetryTapped(told.current.retries);
    submit();
  }

  const openCoolOff = () => {
    // Inside a navigation context the move is left to that context; without one the same view is
    // reached through the account route.
    if (navigationContext) navigationContext.navigateTo('cool-off');
    else router.push(`/account?path=${ACCOUNT_PATHS.responsibleGaming.coolOff}`);
  };

  // Replaces the whole form, so that no button is left to send a second request while the outcome
  // of the first is open. It has to stand below the hooks, which React needs in the same order on
  // each drawing.
  if (close.isLost) return <ClosureFindingOut isOverdue={close.isOverdue} />;
  return (
    <ViewLayout>
      <View className="gap-md">
        <OptionSection
          title="Take a break"
          description={`A cool off keeps your account and your money, and lets you rest from ${getBrandWords().gerund} for as long as you choose.`}
        >
          <Button fluid size="lg" type="secondary" text="Take a Cool Off" onPress={openCoolOff} />
        </OptionSection>
        <OptionSection title="Close your account" description="Please tell us why you are leaving.">
          <ReasonList reasons={reasons} value={reason?.id} onChange={choose} />
          <MoneyLeft />
          <Button
            fluid
            size="lg"
            type="primary"
            text={close.isPending ? 'Closing...' : 'Close Account'}
            testID="close-account-button"
            disabled={!reason || close.isPending}
            onPress={press}
          />
        </OptionSection>
      </View>
      {sheet === 'support' ? (
        <CloseAccountSupportModal
          isLoading={close.isPending}
          onChat={() => {
            // The sheet is shut first, so that it doesn't stay over the chat. The closure is not
            // submitted on this way.
            setSheet(null);
            void liveChatService.open('close-account');
          }}
          onCloseAccount={declineChat}
          onDismiss={() => setSheet(null)}
        />
      ) : null}
      {sheet === 'error' ? <AccountClosureErrorScreen onRetry={retry} onDismiss={() => setSheet(null)} /> : null}
      {close.isSuccess ? <CloseAccountConfirmationOverlay onDismiss={close.leave} /> : null}
    </ViewLayout>
  );
}
