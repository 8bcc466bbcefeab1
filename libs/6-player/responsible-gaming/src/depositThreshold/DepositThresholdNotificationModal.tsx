/*
 * Puts a notice before a player whose deposits have passed a threshold, and swaps it for the
 * limits form when they follow the link. The view name from useDepositThresholdNotification
 * decides what is open, and presses go back to that hook. The state of saving comes from there
 * too: once the confirmation is saved the view is no longer 'notification', which closes the
 * notice.
 */
import { dollarSign } from '@varantis/core-jurisdiction';
import { ComponentErrorBoundary } from '@varantis/sportsbook-shared/ComponentErrorBoundary';
import { Callout } from '@varantis/ui/Callout';
import { Button } from '@varantis/ui/Button';
import { LAYER_Z_INDEX } from '@varantis/ui/Layer';
import { Link } from '@varantis/ui/Link';
import { fetchedOnUse } from '@varantis/platform';
import { Overlay, SheetNotice } from '@varantis/ui/Overlay';
import { Body, Heading } from '@varantis/ui/Typography';
import { Loading } from '@varantis/ui/Loading';
import { useEffect } from 'react';
import { View } from 'react-native';

import { trackResponsibleGaming } from '../analytics';
import { HoldingOverlay } from '../holding';
import { ErrorDisplay } from '../limits/displays';
import { useUnsavedLimits } from '../limits/useUnsavedLimits';
import { useDepositThresholdNotification, useGamblingHotline, useThresholdAmount } from './useDepositThreshold';

/**
 * One word makes both names: 'shown' gives the event deposit_threshold_notification_shown and the
 * metric deposit_threshold_notification.shown.
 */
const track = (what: 'shown' | 'confirmed') =>
  trackResponsibleGaming(`deposit_threshold_notification_${what}`, {
    metric: `deposit_threshold_notification.${what}`,
  });

/** The notice comes with every login, and the limits only with a press. */
const GamingLimitsView = fetchedOnUse(
  async () => (await import('../limits/GamingLimitsView')).GamingLimitsView,
  <Loading size="lg" accessibilityLabel="Loading" />,
  'throw',
);

/**
 * The empty view on the right takes up room opposite the back button, so that the centred title is
 * not pushed to one side.
 */
const ResponsibleGamingHeader = ({ handleBackIconPress }: { handleBackIconPress: () => void }) => (
  <View className="flex-row items-center">
    <Button
      size="lg"
      type="tertiary"
      accessibilityLabel="Go back"
      leftIcon="icon_ui_chevron_left"
      onPress={handleBackIconPress}
    />
    <Heading size="md-bold" role="heading" className="flex-1 text-center">
      Responsible Gaming
    </Heading>
    <View className="w-12" />
  </View>
);

interface NotificationBodyProps {
  handleLiveChatPress: () => void;
  handleResponsibleGamingLinkPress: () => void;
}

/**
 * The amount and the helpline follow the jurisdiction, while both link handlers come from the
 * modal. The no-break spaces tie each link to the word before it, so a line doesn't break between
 * them.
 */
function NotificationBody({ handleLiveChatPress, handleResponsibleGamingLinkPress }: NotificationBodyProps) {
  const amount = useThresholdAmount();
  const hotline = useGamblingHotline();
  return (
    <View className="gap-sm">
      <Body>{`You've deposited over ${dollarSign()}${amount} since opening your account with us.`}</Body>
      <Body>
        {'You can set up deposit, spend, and time limits under the\u00a0'}
        <Link inline color="fg-primary" onPress={handleResponsibleGamingLinkPress}>
          Responsible Gaming settings
        </Link>
        .
      </Body>
      <Body>
        {
          'You can also contact our Customer Support Team with any questions or information on closing your account at\u00a0'
        }
        <Link inline color="fg-primary" onPress={handleLiveChatPress}>
          Live Chat
        </Link>
        .
      </Body>
      <Body>
        {'Gambling Problem? Call\u00a0'}
        <Link inline color="fg-primary" url={hotline.phone}>
          {hotline.display}
        </Link>
        .
      </Body>
      <Body>Please confirm that you have read this message and understand your options to resume betting.</Body>
    </View>
  );
}

/** Tells a player who has paid in a lot what they can do about it. They confirm it before they play on. */
export function DepositThresholdNotificationModal() {
  const notice = useDepositThresholdNotification();
  const { currentView, saveAcknowledgement } = notice;
  const { isPending, isSuccess, isError, isLate } = saveAcknowledgement;

  // Runs when the view changes, not on each render. Coming back from the limits form or the live
  // chat therefore counts as shown once more.
  useEffect(() => {
    if (currentView === 'notification') track('shown');
  }, [currentView]);

  // The hook is given the way out of the form. It returns a back handler, which may be missing,
  // and a question to render inside the sheet. Without a handler the header's button leaves the
  // form directly.
  const { onScreenChange, back, question } = useUnsavedLimits(notice.hideGamingLimitsForm);

  // The form takes the place of the notice and acknowledges nothing. Saving limits or going back
  // only hides it, and the notice returns as long as a confirmation is still required.
  if (currentView === 'gamingLimitsForm') {
    return (
      <Overlay open stayOpen type="sheet" zIndex={LAYER_Z_INDEX.notice} scrollable={false} showClose={false}>
        <View className="w-full max-w-[560px] flex-1 self-center">
          <ResponsibleGamingHeader handleBackIconPress={back ?? notice.hideGamingLimitsForm} />
          <ComponentErrorBoundary
            context="DepositThresholdLimits"
            fallback={<ErrorDisplay error={{ message: 'Check your connection and try again.' }} />}
          >
            <GamingLimitsView onLimitsUpdateSuccess={notice.hideGamingLimitsForm} onScreenChange={onScreenChange} />
          </ComponentErrorBoundary>
          {question}
        </View>
      </Overlay>
    );
  }
  // Also rendered for 'liveChat' and 'none', with open set to false. The notice thus makes way for
  // the chat and comes back when the chat closes, if it is still due.
  return (
    <HoldingOverlay
      open={currentView === 'notification'}
      isStuck={isError || isLate}
      textAlign="left"
      accessibilityLabel="Your deposits"
      content={{
        primaryCta: 'Confirm',
        primaryButton: {
          status: isPending ? 'pending' : isSuccess ? 'completed' : undefined,
          // Tracked before the answer is known, so this counts presses and not saved
          // confirmations. A failed save that is tried again adds another.
          onPress: () => {
            track('confirmed');
            saveAcknowledgement.mutate();
          },
        },
      }}
    >
      <NotificationBody
        handleLiveChatPress={notice.showLiveChat}
        handleResponsibleGamingLinkPress={notice.showGamingLimitsForm}
      />
      <SheetNotice>
        {isLate && (
          <Callout
            announce
            title="We’re still saving your confirmation"
            description="No answer has come yet. This may take a minute."
            showPrimaryCta={false}
            showSecondaryCta={false}
          />
        )}
        {isError && (
          <Callout
            announce
            status="negative"
            title="Your confirmation was not saved"
            description="Please try again."
            showPrimaryCta={false}
            showSecondaryCta={false}
          />
        )}
      </SheetNotice>
    </HoldingOverlay>
  );
}
