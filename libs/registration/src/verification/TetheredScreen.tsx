/*
 * Tells a player to finish registering at a retail location, with one button that leaves for home.
 * The notice appears only once `useKycGuard` allows it; until then a waiting view stands in while
 * the guard leads the player elsewhere if need be.
 */
import { brandName } from '@varantis/core-buildtime-config';
import { Button } from '@varantis/ui/Button';
import { useRouter } from 'expo-router';
import { exitToHome } from '../kyc/exits';
import { useKycGuard } from './useKycGuard';
import { VerificationNews } from './VerificationNews';
import { Waiting } from './Waiting';

export function TetheredScreen() {
  const router = useRouter();
  if (!useKycGuard()) return <Waiting />;
  return (
    <VerificationNews
      icon="icon_ui_pin"
      title="Visit a sportsbook near you!"
      text={`Please visit a ${brandName} retail location with your government-issued ID to complete your registration.`}
      footer={
        <Button fluid size="lg" text="Got It" testID="verification-tethered-done" onPress={() => exitToHome(router)} />
      }
    />
  );
}
