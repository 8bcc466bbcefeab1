import { useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { useNavigation, useSegments } from 'expo-router';
import { use, useLayoutEffect, useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { dialogScreenOptions, modalScreenOptions } from './screenOptions';
import { ModalShellContext } from '../shell/ModalShellContext';
import { ModalFrame } from './ModalFrame';
import { ModalShellHeader } from './ModalShellHeader';

/** Pages that show nothing and lead on at once: their frame would flash over the page below. */
const PASSING = ['betslip'];

/** The frame around the modal group's stack. */
export function WebModalShell({ children }: { children?: ReactNode }) {
  const shell = use(ModalShellContext);
  const navigation = useNavigation();
  const isDesktopWeb = useIsDesktopWeb();
  const [, firstPage = '']: string[] = useSegments();
  const [isPassing] = useState(() => PASSING.includes(firstPage));

  // The page below shows around the frame only while the group itself is presented as transparent.
  useLayoutEffect(() => {
    navigation.setOptions({
      contentStyle: undefined,
      ...(isDesktopWeb ? dialogScreenOptions : modalScreenOptions),
    } as object);
  }, [navigation, isDesktopWeb]);

  if (!shell) return children;
  const { size, dismissable, title } = shell.state;
  return (
    <ModalFrame
      size={size}
      label={title ?? undefined}
      transparent={shell.isContentTransparent}
      hidden={isPassing && isDesktopWeb}
      onClose={dismissable ? shell.closeFromOutside : undefined}
    >
      <ModalShellHeader />
      <View className="flex-1">{children}</View>
    </ModalFrame>
  );
}
