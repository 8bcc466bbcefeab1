import { useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { useNavigation } from 'expo-router';
import { useLayoutEffect } from 'react';
import { useWindowDimensions } from 'react-native';

const SHARE_OF_WINDOW = 0.8;

/** Before the first drawing: a sheet from the bottom, with the screen below still to be seen above it. */
export function useSheetPresentation(): void {
  const navigation = useNavigation();
  const { height } = useWindowDimensions();
  const isDesktopWeb = useIsDesktopWeb();

  useLayoutEffect(() => {
    const sheet = { height: height * SHARE_OF_WINDOW, marginTop: height * (1 - SHARE_OF_WINDOW) };
    navigation.setOptions({
      presentation: 'transparentModal',
      animation: 'slide_from_bottom',
      headerShown: false,
      // A desktop page centres the sheet in a frame instead.
      contentStyle: { backgroundColor: 'transparent', ...(!isDesktopWeb && sheet) },
    } as object);
  }, [navigation, height, isDesktopWeb]);
}
