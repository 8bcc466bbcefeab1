import { useRouter } from 'expo-router';
import { useEffect } from 'react';
import { View } from 'react-native';

/** The payment provider's sign-in ends at this address; the cashier below it goes on. */
export function NuveiOAuthReturnScreen() {
  const router = useRouter();
  useEffect(() => {
    if (router.canGoBack()) router.back();
  }, [router]);
  return <View className="flex-1" />;
}
