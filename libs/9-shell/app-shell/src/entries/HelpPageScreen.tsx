import { SupportWebViewRoute } from '@varantis/core-deeplinking';
import { ModalContentHeader, useModalShellInternal, useModalShellScreen } from '@varantis/modal-shell';
import { useNavigation } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** These pages are long texts: in the frame of a form they would be a chore to read. */
const SIZE = { width: '92%', maxWidth: 840, height: '92%' } as const;

/** A help page of the operator, with the way back that a web page doesn't have. */
export function HelpPageScreen() {
  useModalShellScreen({ size: SIZE, title: 'Help' });
  const shell = useModalShellInternal();
  const navigation = useNavigation();
  const { top } = useSafeAreaInsets();
  // Another screen of the same modal, such as the account, may have led here.
  const [isStep] = useState(() => (navigation.getState()?.index ?? 0) > 0);

  return (
    <View className="flex-1 bg-bg-default" style={{ paddingTop: top }}>
      <ModalContentHeader
        title="Help"
        showBackButton={isStep}
        onBack={() => navigation.goBack()}
        onClose={() => shell?.close()}
      />
      <SupportWebViewRoute />
    </View>
  );
}
