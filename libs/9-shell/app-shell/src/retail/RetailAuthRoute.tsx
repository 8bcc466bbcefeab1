/*
 * Decides whether the kiosk login may be shown: first the feature flag, then the player's login,
 * and only then the screen with the ids from the link.
 */
import { useAuthGuard } from '@varantis/core-auth';
import { ReturnTo } from '@varantis/core-deeplinking/ReturnTo';
import { ProviderStatus, useEnableSmoothAuthDeeplinkFlag, useOpenFeatureClientStatus } from '@varantis/feature-flags';
import { useLocalSearchParams } from 'expo-router';
import { RetailAuthScreen } from './RetailAuthScreen';

function AuthGuardedRetailAuth() {
  const { isAuthenticated, isLoading } = useAuthGuard();
  const { slotId, deviceSessionId } = useLocalSearchParams<{ slotId?: string; deviceSessionId?: string }>();
  if (isLoading || !isAuthenticated) return null;
  // Another kiosk's link is another question.
  return <RetailAuthScreen key={`${slotId} ${deviceSessionId}`} slotId={slotId} deviceSessionId={deviceSessionId} />;
}

export function RetailAuthRoute() {
  const isOn = useEnableSmoothAuthDeeplinkFlag();
  const status = useOpenFeatureClientStatus();
  // Until the flag client is ready, an off value may not be the real one, and redirecting on it
  // would lose the link. Nothing is drawn in the meantime.
  if (status === ProviderStatus.NOT_READY) return null;
  return isOn ? <AuthGuardedRetailAuth /> : <ReturnTo href="/" />;
}
