import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';

/** In an overlay that does not scroll by itself: what a step says scrolls, and its buttons stay in reach. */
export const WindowStep = ({ children, footer }: { children: ReactNode; footer: ReactNode }) => (
  <View className="w-full max-w-[640px] shrink grow gap-md self-center">
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={{ flexGrow: 1 }}>
      {children}
    </ScrollView>
    <View className="gap-xs">{footer}</View>
  </View>
);
