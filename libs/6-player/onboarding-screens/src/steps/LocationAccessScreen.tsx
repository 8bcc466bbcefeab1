/*
 * Gives a player without location permission another way to it: through the device's settings or,
 * where those can't be opened, by hand in the browser. The return to the app and the check button
 * both end in goOnIfAllowed, which reads the permission without asking for it and leaves the step
 * only when it is granted. Skipping leaves the step without it.
 */
import { permissions } from '@varantis/platform';
import { useEffect, useRef, useState } from 'react';
import { AppState } from 'react-native';
import type { OnboardingConfig } from '../gate/useOnboardingConfig';
import { resolveJurisdictionFromLocation } from '../jurisdiction/resolveJurisdictionFromLocation';
import { StepItem } from '../components/StepItem';
import { finishStep } from '../store/onboardingStore';
import { MapPin, useMapPicture } from './MapPin';
import { StepLayout } from './StepLayout';

async function goOnIfAllowed(): Promise<boolean> {
  // A read that fails counts as not granted, so the player stays on this screen.
  const { granted } = await permissions.read('location').catch(() => ({ granted: false }));
  if (granted) {
    // Not awaited: the step ends at once, while the player's state is still being looked up.
    void resolveJurisdictionFromLocation();
    finishStep('locationAccess');
  }
  return granted;
}

/** After a refusal only the settings help. Whoever comes back from them with permission goes on. */
export function LocationAccessScreen({ config }: { config: OnboardingConfig }) {
  const { access } = config.content.location;
  const [isStillOff, setIsStillOff] = useState(false);
  const lastState = useRef(AppState.currentState);

  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => {
      // Compared with the state before, so that only a real return counts, such as background to
      // active, and not active reported twice.
      if (state === 'active' && lastState.current !== 'active') void goOnIfAllowed();
      lastState.current = state;
    });
    return () => subscription.remove();
  }, []);

  // A browser can't be sent to its settings, nor tells when the player has been there.
  const { canOpenSettings } = permissions;
  const content = canOpenSettings ? access : { ...access, action: 'Done, check again' };
  const steps = canOpenSettings
    ? access.steps
    : [{ iconName: 'icon_ui_location', text: 'Allow location for this page, next to its address' }];

  return (
    <StepLayout
      content={content}
      picture={useMapPicture()}
      hero={<MapPin iconName="icon_ui_ban" />}
      notice={isStillOff ? 'Location is still off for this app.' : undefined}
      onAction={() => {
        if (canOpenSettings) void permissions.openSettings();
        else void goOnIfAllowed().then((isAllowed) => setIsStillOff(!isAllowed));
      }}
      onSkip={() => finishStep('locationAccess')}
    >
      {steps.map(({ iconName, text }) => (
        <StepItem key={text} iconName={iconName} iconColor="#C5A459">
          {text}
        </StepItem>
      ))}
    </StepLayout>
  );
}
