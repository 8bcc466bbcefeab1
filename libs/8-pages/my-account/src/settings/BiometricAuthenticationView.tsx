/*
 * Joins what the device can do, the saved setting and the stored credentials of this player into
 * one switch. A tap goes through `toggle`, which asks the biometric service to turn the login off
 * or on again. Turning it off can open an overlay that asks whether the stored credentials should
 * go too. Where the switch can't be turned on, a text below it says what has to happen first.
 */
import { ViewLayout } from '@varantis/account-flow/views';
import { useUser } from '@varantis/core-auth';
import {
  biometricService,
  getBiometricLabel,
  useBiometricCapability,
  useBiometricSettings,
  useHasStoredCredentials,
} from '@varantis/login/biometrics';
import { RemoveCredentialsOverlay } from '@varantis/login/RemoveCredentialsOverlay';
import { Body } from '@varantis/ui/Typography';
import { useDeferredValue, useState } from 'react';
import { SwitchRow } from './SwitchRow';

/** Whether the player logs in with a fingerprint or a face on this device. */
export function BiometricAuthenticationView() {
  const { type, isAvailable, isEnrolled } = useBiometricCapability();
  const settings = useBiometricSettings();
  const email = useUser().user?.email ?? '';
  // `isEnabled` below gives way only to an explicit false, while turning on needs a truthy value.
  // The setter lets a removal show at once.
  const [hasStoredCredentials, setHasStoredCredentials] = useHasStoredCredentials(settings.isEnabled, email);
  // Another player of this device may have turned it on, for their own account.
  const isEnabled = settings.isEnabled && hasStoredCredentials !== false;
  const [isSaving, setIsSaving] = useState(false);
  const [isAskingToRemove, setIsAskingToRemove] = useState(false);
  // What is on can be turned off even when no finger is enrolled any more. With stored credentials
  // but `isEnrolled` false, this is true while the switch is on, and false once it has been turned
  // off.
  const canTurnOn = isEnabled || (isAvailable && isEnrolled && hasStoredCredentials);
  // Once locked, the switch keeps what it showed: it has to show the change first.
  const isLocked = useDeferredValue(!canTurnOn);

  async function toggle(): Promise<void> {
    // The condition is checked here as well because `isLocked` is deferred and can lag a render
    // behind. A second tap during a save is dropped.
    if (isSaving || !canTurnOn) return;
    setIsSaving(true);
    try {
      if (isEnabled) {
        const { hadStoredCredentials } = await biometricService.disableBiometric('user_disabled_in_settings');
        // Nothing stored means nothing to ask about, and the overlay stays closed.
        setIsAskingToRemove(hadStoredCredentials);
      } else {
        await biometricService.reEnableBiometric();
      }
    } catch {
      // The switch shows what holds.
    }
    // Reached after a failure too, since the catch swallows it; otherwise the switch would stay
    // dimmed and ignore taps.
    setIsSaving(false);
  }
  async function removeCredentials(): Promise<void> {
    setIsAskingToRemove(false);
    await biometricService.clearStoredCredentials();
    // Set only after the service has cleared them. False makes both `isEnabled` and `canTurnOn`
    // false, so the switch locks and the hint appears.
    setHasStoredCredentials(false);
  }
  return (
    <ViewLayout>
      <SwitchRow
        label={`Log in with ${getBiometricLabel(type)}`}
        description="Your sign-in details stay in this device’s secure storage."
        size="lg"
        selected={isEnabled}
        disabled={isLocked}
        isDimmed={isSaving}
        onToggle={() => void toggle()}
      />
      {canTurnOn ? null : (
        <Body size="sm" color="fg-moderate" className="mt-md">
          {isAvailable && isEnrolled
            ? 'To turn it on, log out, log in with your password, and save it when you are asked.'
            : 'Set up a fingerprint or your face in the settings of this device first.'}
        </Body>
      )}
      <RemoveCredentialsOverlay
        open={isAskingToRemove}
        onRemove={() => void removeCredentials()}
        onKeep={() => setIsAskingToRemove(false)}
      />
    </ViewLayout>
  );
}
