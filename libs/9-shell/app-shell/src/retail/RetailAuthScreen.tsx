import { logScreen } from '@varantis/core-analytics';
import { ModalCloseButton } from '@varantis/modal-shell';
import { showToast } from '@varantis/ui/Toast';
import { useRouter } from 'expo-router';
import { useEffect } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ErrorBody } from './ErrorBody';
import { QuestionBody } from './QuestionBody';
import { SuccessBody } from './SuccessBody';
import { useAcquireDeviceSession } from './useAcquireDeviceSession';

interface RetailAuthScreenProps {
  slotId?: string;
  deviceSessionId?: string;
}

/**
 * Hands a kiosk in a venue to the logged-in player, who compares a code on both screens. The link alone sends
 * nothing: anybody can copy a kiosk's link and send it to a player whose money they want to bet with.
 */
export function RetailAuthScreen({ slotId = '', deviceSessionId = '' }: RetailAuthScreenProps) {
  const router = useRouter();
  const { top } = useSafeAreaInsets();
  const { mutate, data, isError, isPending } = useAcquireDeviceSession();
  const isValid = Boolean(slotId && deviceSessionId);

  useEffect(() => {
    void logScreen('Retail Auth', { slotId, deviceSessionId });
  }, [slotId, deviceSessionId]);

  const dismiss = () => {
    // The request can't be taken back.
    if (isPending) showToast('The kiosk may be logged in all the same. If it is, log out there.');
    if (router.canGoBack()) router.back();
    else router.replace('/');
  };

  return (
    <View className="flex-1 bg-bg-default px-md" style={{ paddingTop: top + 16 }}>
      <View className="items-end">
        <ModalCloseButton onPress={dismiss} />
      </View>
      <View className="w-full max-w-[480px] flex-1 self-center">
        {isError || !isValid ? (
          <ErrorBody onDismiss={dismiss} />
        ) : data ? (
          <SuccessBody code={data.challenge} onDismiss={dismiss} />
        ) : (
          <QuestionBody
            isSending={isPending}
            onConfirm={() => mutate({ slotId, deviceSessionId })}
            onDismiss={dismiss}
          />
        )}
      </View>
    </View>
  );
}
