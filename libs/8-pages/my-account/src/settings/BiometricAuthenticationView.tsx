import { ViewLayout } from '@varantis/account-flow/views';
import {
  biometricService,
  getBiometricLabel,
  useBiometricCapability,
  useBiometricSettings,
  useHasStoredCredentials,
} from '@varantis/login/biometrics';
import { Body } from '@varantis/ui/Typography';
import { useState } from 'react';
import { SwitchRow } from './SwitchRow';

/** Whether the player logs in with a fingerprint or a face on this device. */
export function BiometricAuthenticationView() {
  const { type, isAvailable, isEnrolled } = useBiometricCapability();
  const { isEnabled } = useBiometricSettings();
  const [hasStoredCredentials] = useHasStoredCredentials(isEnabled);
  const [isSaving, setIsSaving] = useState(false);
  const canTurnOn = isEnabled || (isAvailable && isEnrolled && hasStoredCredentials);

  const toggle = () => {
    if (isSaving || !canTurnOn) return;
    setIsSaving(true);
    const change = isEnabled
      ? biometricService.disableBiometric('user_disabled_in_settings')
      : biometricService.reEnableBiometric();
    void Promise.resolve(change)
      .catch(() => undefined)
      .finally(() => setIsSaving(false));
  };
  return (
    <ViewLayout>
      <SwitchRow
        label={`Log in with ${getBiometricLabel(type)}`}
        description="Your sign-in details stay in this device’s secure storage."
        size="lg"
        selected={isEnabled}
        disabled={!canTurnOn}
        isDimmed={isSaving}
        onToggle={toggle}
      />
      {canTurnOn ? null : (
        <Body size="sm" color="fg-moderate" className="mt-md">
          {isAvailable && isEnrolled
            ? 'To turn it on, log out, log in with your password, and save it when you are asked.'
            : 'Set up a fingerprint or your face in the settings of this device first.'}
        </Body>
      )}
    </ViewLayout>
  );
}
