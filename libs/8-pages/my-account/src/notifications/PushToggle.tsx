/*
 * Draws the push notification row and turns a tap into either the system's permission prompt or a
 * trip to the system settings. The switch takes its position from the permission state handed in,
 * so a tap moves nothing until that state changes. A spinner row stands in for the switch while
 * the first read runs. Each tap clears the old message, and a refusal or settings that fail to
 * open put a new one below the row.
 */
import { Callout } from '@varantis/ui/Callout';
import { Icon } from '@varantis/ui/Icon';
import { Loading } from '@varantis/ui/Loading';
import { Body } from '@varantis/ui/Typography';
import { useState } from 'react';
import { View } from 'react-native';
import { NOTIFICATION_ERROR, NOTIFICATION_LABELS } from './texts';
import { ToggleRow } from './ToggleRow';
import { trackDirectTap } from './trackDirectTap';
import type { usePushPermission } from './usePushPermission';

interface PushToggleProps {
  pushPermission: ReturnType<typeof usePushPermission>;
  /**
   * While true, ToggleRow drops taps but keeps the switch's usual look, unlike pending, which also
   * shows a spinner.
   */
  isSaving: boolean;
}

export function PushToggle({ pushPermission, isSaving }: PushToggleProps) {
  const { state, isReading, readError, request, openSettings } = pushPermission;
  const [pending, setPending] = useState(false);
  const [message, setMessage] = useState<string | null>(null);

  async function change(next: boolean): Promise<void> {
    // Only switching on from 'undetermined' can prompt. Switching off while 'granted', or on while
    // 'denied' or 'unknown', falls through to the settings.
    if (next && state === 'undetermined') {
      // A request that fails answers 'unknown' and sets readError, so the line under the row tells
      // of it and no callout is added.
      if ((await request()) === 'denied') setMessage(NOTIFICATION_ERROR.pushDenied);
      return;
    }
    // The app can't take the permission back itself, nor ask again after a final refusal.
    await openSettings().catch(() => setMessage(NOTIFICATION_ERROR.settingsOpenFailed));
  }

  function onToggle(next: boolean): void {
    trackDirectTap('receive push notifications', next);
    setMessage(null);
    setPending(true);
    // Both paths in change end without rejecting for a failed request or failed settings, so this
    // only has to end the spinner.
    void change(next).finally(() => setPending(false));
  }

  return (
    <View testID="push-toggle-container" className="gap-xs">
      {isReading ? (
        <View className="min-h-[44px] flex-row items-center justify-between py-xs">
          <Body size="md-bold">{NOTIFICATION_LABELS.push}</Body>
          <View testID="push-toggle-reading">
            <Loading size="xs" />
          </View>
        </View>
      ) : (
        <ToggleRow
          label={NOTIFICATION_LABELS.push}
          selected={state === 'granted'}
          onToggle={onToggle}
          testID="notification-preferences-push-toggle"
          pending={pending}
          blocked={isSaving}
        />
      )}
      {readError ? (
        <View testID="push-toggle-read-error" className="flex-row items-center gap-xs">
          <Icon name="icon_ui_info" size="sm" color="fg-moderate" decorative />
          <Body size="sm" color="fg-moderate" className="flex-1">
            {NOTIFICATION_ERROR.permissionUnknown}
          </Body>
        </View>
      ) : null}
      {message ? (
        <Callout
          announce
          status="negative"
          title={message}
          showDescription={false}
          showDismiss
          onClose={() => setMessage(null)}
          showPrimaryCta={false}
          showSecondaryCta={false}
        />
      ) : null}
    </View>
  );
}
