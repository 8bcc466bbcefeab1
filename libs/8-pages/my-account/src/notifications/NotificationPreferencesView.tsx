/*
 * Lets the player switch marketing and account mails, and push notifications, from one page. The
 * page loads the stored preferences, then shows toggles that take their position from them. A tap
 * is tracked and queued as a change to the record, which cascadeReducer works out, as one toggle
 * may affect others. While a save is pending the rows are blocked, and a failed save shows a
 * callout that can be dismissed. Opting out of all marketing may also bring up a prompt about push
 * notifications.
 */
import { ViewLayout } from '@varantis/account-flow/views';
import type { EmailPreferences } from '@varantis/account-flow/emailPreferences';
import { permissions } from '@varantis/platform';
import { Button } from '@varantis/ui/Button';
import { Callout } from '@varantis/ui/Callout';
import { Loading } from '@varantis/ui/Loading';
import { Overlay } from '@varantis/ui/Overlay';
import { Body } from '@varantis/ui/Typography';
import { useState } from 'react';
import { View } from 'react-native';
import { cascadeReducer, type CascadeAction } from './cascadeReducer';
import { PushToggle } from './PushToggle';
import { NOTIFICATION_ERROR, NOTIFICATION_LABELS } from './texts';
import { ToggleRow } from './ToggleRow';
import { trackDirectTap } from './trackDirectTap';
import { useEmailPreferencesQuery, usePreferencesMutation } from './useEmailPreferences';
import { usePushPermission } from './usePushPermission';

const LoadingState = () => (
  <View testID="notification-preferences-loading" className="flex-1 items-center justify-center">
    <Loading size="xl" accessibilityLabel="Loading" />
  </View>
);

/**
 * Shown when there are no preferences to display and no request is running. The retry fetches
 * again, which brings the loading state back.
 */
const ErrorState = ({ onRetry }: { onRetry: () => void }) => (
  <View
    testID="notification-preferences-error"
    role="alert"
    className="flex-1 items-center justify-center gap-md px-lg"
  >
    <Body color="status-negative" className="text-center">
      {NOTIFICATION_ERROR.loadFailed}
    </Body>
    <Button
      className="self-center"
      type="primary"
      text="Try again"
      testID="notification-preferences-retry"
      onPress={onRetry}
    />
  </View>
);

/**
 * Accepting leads to the device settings, dismissing leaves push as it is. Neither changes the
 * mail preferences.
 */
interface DisablePushPromptProps {
  onAccept: () => void;
  onDismiss: () => void;
}

/**
 * Always open while mounted: the parent shows and hides it by rendering it or not. So both
 * callbacks have to clear the parent's flag, or the prompt would stay.
 */
const DisablePushPrompt = ({ onAccept, onDismiss }: DisablePushPromptProps) => (
  <Overlay
    open
    type="modal"
    size="sm"
    onOpenChange={(isOpen) => {
      // The overlay may report opening as well as closing, and closing alone counts as a
      // dismissal.
      if (!isOpen) onDismiss();
    }}
    content={{
      title: 'Disable push notifications?',
      body: 'You just opted out of marketing communications. Push notifications are managed in your device settings. Would you like to disable them now?',
      primaryCta: 'Open Settings',
      primaryButton: { accessibilityLabel: 'Open notification settings', onPress: onAccept },
      secondaryCta: 'Not now',
      secondaryButton: { accessibilityLabel: 'Dismiss disable push prompt', onPress: onDismiss },
      ids: {
        ctas: {
          primary: { testID: 'notification-preferences-disable-push-accept' },
          secondary: { testID: 'notification-preferences-disable-push-dismiss' },
          close: { testID: 'notification-preferences-disable-push-close' },
        },
      },
    }}
  />
);

/**
 * Expects loaded preferences, so the toggles never need a guess for a missing value. The parent
 * renders it once the data is there.
 */
function Toggles({ preferences }: { preferences: EmailPreferences }) {
  const pushPermission = usePushPermission();
  const { enqueue, isSavingNow, isPending, isError, reset } = usePreferencesMutation();
  const [asksAboutPush, setAsksAboutPush] = useState(false);

  // Called during render with the action and its tracking name, it gives the handler for one
  // toggle. The handler gets the new position: true on the opt-out row means no marketing, while
  // true on the marketing row means that mails are wanted.
  const tap = (type: CascadeAction['type'], location: string) => (next: boolean) => {
    // Asked at the moment of the tap, whereas isPending is the value from the last render. A tap
    // that comes before the rows are drawn as blocked is dropped here, before it is tracked.
    if (isSavingNow()) return;
    trackDirectTap(location, next);
    // Hands over a function of the record rather than a record built from the preferences of this
    // render, so the change is worked out from the record that the function is given.
    enqueue((record) => cascadeReducer(record, { type, next }));
    // Asks when the opt-out is switched on, push is granted and the app can open the settings.
    // Switching it off again, or push that is not granted, asks nothing. The prompt doesn't wait
    // for the save to end.
    if (type === 'TAP_MASTER_OPT_OUT' && next && pushPermission.state === 'granted' && permissions.canOpenSettings) {
      setAsksAboutPush(true);
    }
  };
  return (
    <ViewLayout>
      {isError ? (
        <View testID="notification-preferences-save-error" className="mb-md">
          <Callout
            announce
            status="negative"
            title={NOTIFICATION_ERROR.saveFailed}
            showDescription={false}
            showDismiss
            onClose={reset}
            showPrimaryCta={false}
            showSecondaryCta={false}
          />
        </View>
      ) : null}
      <View testID="notification-preferences-toggles">
        <ToggleRow
          label={NOTIFICATION_LABELS.masterOptOut}
          selected={preferences.hasOptedOutAllMarketing}
          onToggle={tap('TAP_MASTER_OPT_OUT', 'opt out of all marketing communication')}
          testID="notification-preferences-master-opt-out"
          blocked={isPending}
        />
        <ToggleRow
          label={NOTIFICATION_LABELS.marketingEmails}
          selected={preferences.emailMarketingActivated}
          onToggle={tap('TAP_MARKETING', 'receive marketing emails')}
          testID="notification-preferences-marketing"
          blocked={isPending}
          className="pl-md"
        />
        <ToggleRow
          label={NOTIFICATION_LABELS.accountAccess}
          selected={preferences.emailLoginActivated}
          onToggle={tap('TAP_ACCOUNT_ACCESS', 'account access notifications')}
          testID="notification-preferences-account-access"
          blocked={isPending}
          className="my-xs border-y border-fg-minimal"
        />
        <PushToggle pushPermission={pushPermission} isSaving={isPending} />
        {isPending ? (
          <View testID="notification-preferences-saving" className="items-center py-md">
            <Loading size="lg" accessibilityLabel="Saving" />
          </View>
        ) : null}
      </View>
      {asksAboutPush ? (
        <DisablePushPrompt
          onAccept={() => {
            // The prompt goes away first, so it is gone when the player comes back from the
            // settings. If they can't be opened, nothing further is shown.
            setAsksAboutPush(false);
            void pushPermission.openSettings().catch(() => undefined);
          }}
          onDismiss={() => setAsksAboutPush(false)}
        />
      ) : null}
    </ViewLayout>
  );
}

/** Which mails the player gets, and whether the app may send notifications. */
export function NotificationPreferencesView() {
  const { data, isFetching, refetch } = useEmailPreferencesQuery();
  // Data goes before the other states: once preferences are there, the toggles stay on screen even
  // while they are fetched again.
  if (data) return <Toggles preferences={data} />;
  // Without data, a running request shows the spinner, and a request that has ended without any
  // shows the error with its retry.
  return isFetching ? <LoadingState /> : <ErrorState onRetry={() => void refetch()} />;
}
