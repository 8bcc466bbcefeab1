import { runWhenRouterReady } from '@varantis/platform';
import { useRouter } from 'expo-router';
import { useEffect } from 'react';
import { View } from 'react-native';

/** The payment provider's sign-in ends at this address; the cashier below it goes on. */
export function NuveiOAuthReturnScreen() {
  const router = useRouter();
  // The system may have ended the app meanwhile: the link starts it anew, and its router can't go back at once.
  useEffect(() => runWhenRouterReady(() => (router.canGoBack() ? router.back() : router.replace('/'))), [router]);
  return <View className="flex-1" />;
}
