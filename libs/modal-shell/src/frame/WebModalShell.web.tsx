/*
 * Sets how the modal group is presented, as a dialog on desktop web and as a modal otherwise, and
 * draws the frame and header around its screens. Size, title and the right to close come from the
 * shell's context.
 */
import { useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { useNavigation } from 'expo-router';
import { use, useLayoutEffect, type ReactNode } from 'react';
import { View } from 'react-native';
import { dialogScreenOptions, modalScreenOptions } from '../layouts/screenOptions';
import { ModalShellContext } from '../shell/ModalShellContext';
import { ModalFrame } from './ModalFrame';
import { ModalShellHeader } from './ModalShellHeader';

/** The frame around the modal group's stack. */
export function WebModalShell({ children }: { children?: ReactNode }) {
  const shell = use(ModalShellContext);
  const navigation = useNavigation();
  const isDesktopWeb = useIsDesktopWeb();

  // The page below shows around the frame only while the group itself is presented as transparent.
  useLayoutEffect(() => {
    // A layout effect, so the options are set before the browser paints. They merge into earlier
    // ones, and contentStyle is cleared first so that the chosen set can still supply its own.
    navigation.setOptions({
      contentStyle: undefined,
      ...(isDesktopWeb ? dialogScreenOptions : modalScreenOptions),
    } as object);
  }, [navigation, isDesktopWeb]);

  // Has to stay below the hooks, which must run on each render. Without a shell the children show
  // unframed, though the group's options are still set.
  if (!shell) return children;
  const { size, dismissable, title } = shell.state;
  // A shell that can't be dismissed passes no onClose, which leaves the frame no way to close it.
  return (
    <ModalFrame
      size={size}
      label={title ?? undefined}
      transparent={shell.isContentTransparent}
      onClose={dismissable ? shell.close : undefined}
    >
      <ModalShellHeader />
      <View className="flex-1">{children}</View>
    </ModalFrame>
  );
}
