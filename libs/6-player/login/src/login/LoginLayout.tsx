import { isWeb } from '@varantis/core-auth';
import { MODAL_SHELL_SIZES, useModalShellScreen } from '@varantis/modal-shell';
import { useValue } from '@varantis/state';
import { Stack, useNavigation } from 'expo-router';
import { useLayoutEffect } from 'react';
import { useWindowDimensions } from 'react-native';
import { suppressLoginExitAnimation$ } from './loginObservables';
import { loginSheetHeight } from './loginSheetHeight';
import { LOGIN_CTA } from './loginTexts';

/** How the login comes and goes, and how much space a desktop page gives it. */
export function LoginLayout() {
  const height = loginSheetHeight(useWindowDimensions().height);
  const isAtOnce = useValue(suppressLoginExitAnimation$);
  const navigation = useNavigation();
  useModalShellScreen({
    // In a low window the preset's least height would be more than the window has.
    size: {
      ...MODAL_SHELL_SIZES.login,
      minHeight: Math.min(MODAL_SHELL_SIZES.login.minHeight, height),
      height,
      maxHeight: height,
    },
    // The screen shows a logo in place of a title, so the frame has to be told how to call itself.
    title: LOGIN_CTA,
    transparentContent: true,
  });

  useLayoutEffect(() => {
    navigation.setOptions({
      animation: isAtOnce ? 'none' : 'fade_from_bottom',
      animationDuration: 50,
      animationTypeForReplace: 'push',
      contentStyle: { flex: 1, ...(isWeb() ? { backgroundColor: 'transparent' } : {}) },
    });
  }, [navigation, isAtOnce]);

  return <Stack screenOptions={{ headerShown: false }} />;
}
