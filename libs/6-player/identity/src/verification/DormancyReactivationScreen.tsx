/*
 * Explains to a player why their account is paused and starts an ordinary verification. While
 * mounted, the screen marks the dormancy state as showing. The button sets up the shared capture
 * state first and moves on to the consent page after that.
 */
import { Button } from '@varantis/ui/Button';
import { useRouter } from 'expo-router';
import { useEffect } from 'react';
import { kycActions } from '@varantis/sign-up-journey/flow';
import { dormancyReactivationActions } from '../kyc/dormancy';
import { verificationPath } from '../kyc/kycStatusToRoute';
import { useKycGuard } from './useKycGuard';
import { VerificationNews } from './VerificationNews';
import { Waiting } from './Waiting';

export function DormancyReactivationScreen() {
  const router = useRouter();
  useEffect(() => {
    dormancyReactivationActions.markShowing();
    // Handed to React as the cleanup, so it runs when the screen goes, not here.
    return dormancyReactivationActions.reset;
  }, []);
  if (!useKycGuard()) return <Waiting />;
  return (
    <VerificationNews
      icon="icon_ui_history"
      title="Reactivate your account"
      text="Your account was paused due to inactivity. Verify your identity to reactivate it. We will ask you for a picture of your ID and a selfie."
      footer={
        <Button
          fluid
          size="lg"
          text="Verify Now"
          testID="verification-reactivate"
          onPress={() => {
            // Replaces the context an earlier capture may have left, such as a request for certain
            // documents.
            kycActions.setCaptureContext({ type: 'standard' });
            kycActions.setCaptureInProgress(true);
            router.push(verificationPath('consent'));
          }}
        />
      }
    />
  );
}
