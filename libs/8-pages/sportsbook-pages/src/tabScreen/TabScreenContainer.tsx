import { SyncPauseContext } from '@varantis/core-data-stream/sportsbook';
import { useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { observable } from '@varantis/state';
import { useThemeSyncOnFocus } from '@varantis/ui/theme';
import { useFocusEffect, useNavigation } from 'expo-router';
import { useCallback, useState, type ReactNode } from 'react';
import { AppState, type AppStateStatus, Platform, View } from 'react-native';

import { EditQuickPickHost } from '../editQuickPick/EditQuickPickHost';

/**
 * Everything inside drops its price and score subscriptions while the screen is not focused. So it does while a phone
 * shows another app: what came meanwhile would pass by as live after the return.
 */
function SyncPauseProvider({ children }: { children?: ReactNode }) {
  const navigation = useNavigation();
  // A link to a deeper page mounts the screens under it, which have no focus to lose.
  const [isPaused$] = useState(() => observable(!navigation.isFocused()));
  useFocusEffect(
    useCallback(() => {
      const follow = (state: AppStateStatus) => isPaused$.set(Platform.OS !== 'web' && state === 'background');
      follow(AppState.currentState);
      const subscription = AppState.addEventListener('change', follow);
      return () => {
        subscription.remove();
        isPaused$.set(true);
      };
    }, [isPaused$]),
  );
  return <SyncPauseContext value={isPaused$}>{children}</SyncPauseContext>;
}

interface TabScreenContainerProps {
  children?: ReactNode;
  /** A background class, such as "bg-bg-base". */
  bgColor?: string;
  testID?: string;
}

/** The outer view of every sportsbook screen. */
export function TabScreenContainer({ children, bgColor = '', testID }: TabScreenContainerProps) {
  useThemeSyncOnFocus();
  const size = useIsDesktopWeb() ? 'w-full grow' : 'flex-1';
  return (
    <View className={`${size} ${bgColor}`.trim()} testID={testID}>
      <SyncPauseProvider>
        <EditQuickPickHost>{children}</EditQuickPickHost>
      </SyncPauseProvider>
    </View>
  );
}
