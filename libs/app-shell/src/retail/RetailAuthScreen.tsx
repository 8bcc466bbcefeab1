/*
 * Sends one request for the kiosk named by the two ids and shows how it went: a spinner while it
 * runs, the code to compare when it succeeds, an error body otherwise. The mutation's state drives
 * the screen, so nothing is copied into state of its own.
 */
import { logScreen } from '@varantis/core-analytics';
import { ModalCloseButton } from '@varantis/modal-shell';
import { Loading } from '@varantis/ui/Loading';
import { useRouter } from 'expo-router';
import { useEffect } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ErrorBody } from './ErrorBody';
import { SuccessBody } from './SuccessBody';
import { useAcquireDeviceSession } from './useAcquireDeviceSession';

interface RetailAuthScreenProps {
  slotId?: string;
  deviceSessionId?: string;
}

/** Hands a kiosk in a venue to the logged-in player, who compares a code on both screens. */
export function RetailAuthScreen({ slotId = '', deviceSessionId = '' }: RetailAuthScreenProps) {
  const router = useRouter();
  const { top } = useSafeAreaInsets();
  const { mutate, data, isError } = useAcquireDeviceSession();
  // An id that is absent has become an empty string, so one check covers both absent and empty
  // ids.
  const isValid = Boolean(slotId && deviceSessionId);

  useEffect(() => {
    void logScreen('Retail Auth', { slotId, deviceSessionId });
  }, [slotId, deviceSessionId]);

  useEffect(() => {
    // Behind a timer, because development builds run effects twice and the kiosk takes one request.
    const timer = isValid ? setTimeout(() => mutate({ slotId, deviceSessionId }), 0) : undefined;
    // The cleanup cancels a timer that has not fired yet, so when effects run twice only the
    // second run sends the request. Clearing undefined does nothing.
    return () => clearTimeout(timer);
  }, [isValid, slotId, deviceSessionId, mutate]);

  const dismiss = () => (router.canGoBack() ? router.back() : router.replace('/'));

  // The error branch comes first and includes missing ids: no request is sent for those, so the
  // spinner would otherwise stay for good.
  return (
    <View className="flex-1 bg-bg-default px-md" style={{ paddingTop: top + 16 }}>
      <View className="items-end">
        <ModalCloseButton onPress={dismiss} />
      </View>
      {isError || !isValid ? (
        <ErrorBody onDismiss={dismiss} />
      ) : data ? (
        <SuccessBody code={data.challenge} onDismiss={dismiss} />
      ) : (
        <View className="flex-1 items-center justify-center">
          <Loading size="lg" />
        </View>
      )}
    </View>
  );
}
