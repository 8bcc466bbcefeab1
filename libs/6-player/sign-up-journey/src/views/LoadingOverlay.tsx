import { Display } from '@varantis/ui/Display';
import { Loading } from '@varantis/ui/Loading';
import { StyleSheet, View } from 'react-native';

/** Covers the page that it stands in. Sheets and dialogs stay above it. */
export function LoadingOverlay({ visible, text = 'Just a moment...' }: { visible: boolean; text?: string }) {
  if (!visible) return null;
  return (
    <View className="z-[9999] items-center justify-center gap-md bg-bg-default" style={StyleSheet.absoluteFill}>
      <Loading size="xl" />
      {text ? (
        <Display size="lg-bold" color="fg-default">
          {text}
        </Display>
      ) : null}
    </View>
  );
}
