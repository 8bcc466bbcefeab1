/*
 * Tells the player why the camera can't be used and offers ways on, in the frame of
 * `CaptureScreen`. The `problem` picks the texts, and together with the platform's abilities it
 * decides whether the main button opens the settings or tries again. Coming back to the app can
 * also trigger `onRetry` without a press.
 */
import { useLiveChat } from '@varantis/live-chat';
import { permissions } from '@varantis/platform';
import { Button } from '@varantis/ui/Button';
import { useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';
import { KycStepCard } from '@varantis/sign-up-journey/views';
import type { CameraProblem } from './cameraTypes';
import { CaptureScreen } from './CaptureScreen';

/**
 * Keyed by `CameraProblem` and spread into `CaptureScreen`, so the names inside have to be those
 * of its props.
 */
const TEXTS = {
  refused: {
    title: 'The camera is switched off for us',
    subtitle: 'To take pictures of your ID and of yourself, allow the use of your camera.',
  },
  missing: {
    title: "We can't use your camera",
    subtitle: 'There may be none, or another app is using it. Close other apps that use it, and try again.',
  },
};

interface CameraHelpProps {
  problem: CameraProblem;
  /**
   * Called by the button and also on return to the app, so it has to bear being called more than
   * once.
   */
  onRetry: () => void;
  /** Whoever is still signing up can send their pictures once they have their account. */
  onLater?: () => void;
}

/** The ways on without a camera. */
export function CameraHelp({ problem, onRetry, onLater }: CameraHelpProps) {
  const { openChat } = useLiveChat();
  // Only a refusal can be undone in the settings, and only where the platform can open them. A
  // refusal elsewhere gets "Try Again" and the hint about the page's address.
  const hasSettings = problem === 'refused' && permissions.canOpenSettings;

  // Back from the settings, where the player may have allowed it.
  const retry = useEffectEvent(onRetry);
  // Subscribed once per mount; `retry` still reaches the latest `onRetry`.
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => {
      // `change` also fires on the way to the background, which is no reason to look again.
      if (state !== 'active' || !permissions.canOpenSettings) return;
      // Without permission the screen stays as it is. `problem` isn't consulted, so a player whose
      // camera was `missing` and who closed another app is also taken on, if permission is
      // granted.
      void permissions.read('camera').then(({ granted }) => granted && retry());
    });
    // Otherwise a screen that has gone would go on retrying at each return to the app.
    return () => subscription.remove();
  }, []);

  return (
    <CaptureScreen
      {...TEXTS[problem]}
      actions={
        <>
          <Button
            fluid
            size="lg"
            text={hasSettings ? 'Open Settings' : 'Try Again'}
            testID="kyc-camera-retry"
            onPress={() => (hasSettings ? void permissions.openSettings() : onRetry())}
          />
          {onLater ? (
            <Button
              fluid
              size="lg"
              type="minimal"
              text="Take Pictures Later"
              testID="kyc-camera-later"
              onPress={onLater}
            />
          ) : (
            <Button
              fluid
              size="lg"
              type="minimal"
              text="Chat With Support"
              testID="kyc-camera-chat"
              onPress={() => void openChat('verification-documents')}
            />
          )}
        </>
      }
    >
      {problem === 'refused' && (
        <KycStepCard
          icon="icon_ui_camera"
          title="How to allow it"
          subtitle={
            hasSettings
              ? 'Open the settings, choose Permissions, then Camera.'
              : 'Press the camera or the lock beside the address of this page, and allow the camera.'
          }
        />
      )}
      <KycStepCard
        icon="icon_ui_smartphone"
        title="Or use another device"
        subtitle={
          onLater
            ? 'Finish your sign-up without pictures, then log in on a phone with a camera to take them.'
            : 'Log in on a phone with a camera: you go on where you are now.'
        }
      />
    </CaptureScreen>
  );
}
