/*
 * Presents the settings as a sheet and settles who frames and closes it. Inside a modal shell the
 * bare sheet is returned and the shell closes it; elsewhere it gets a `ModalFrame` of its own and
 * closing dismisses the route.
 */
import { dismissPresentedRoute, ModalFrame, useModalShellInternal, useModalShellScreen } from '@varantis/modal-shell';
import { useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { cx } from '@varantis/ui/styling';
import { useRouter } from 'expo-router';
import Animated from 'react-native-reanimated';
import { OfflineSettingsContent } from './OfflineSettingsContent';
import { sheetEntrance } from './sheetEntrance';
import { useSheetPresentation } from './useSheetPresentation';

/** Settings for whoever is not logged in: a sheet over the screen at hand. */
export function OfflineSettingsScreen() {
  const shell = useModalShellInternal();
  const router = useRouter();
  // This and the next hook stand before the branch on `shell`, since React needs the same order of
  // hooks on each render.
  useModalShellScreen({ size: 'account', transparentContent: true });
  useSheetPresentation();
  // On a desktop page the frame draws the edge.
  const edge = !useIsDesktopWeb() && 'dark:border dark:border-b-0 dark:border-fg-subtle/40';

  // Shared by the content and the frame, so both ways out end alike.
  const close = () => (shell ? shell.close() : dismissPresentedRoute(router));
  const sheet = (
    <Animated.View
      entering={sheetEntrance}
      className={cx('flex-1 overflow-hidden rounded-t-2xl bg-bg-default shadow-[0_-6px_24px_rgba(0,0,0,0.3)]', edge)}
    >
      <OfflineSettingsContent onClose={close} />
    </Animated.View>
  );
  if (shell) return sheet;
  return (
    <ModalFrame size="account" label="Settings" transparent onClose={close}>
      {sheet}
    </ModalFrame>
  );
}
