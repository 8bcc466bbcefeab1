import { useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { useDialogFocus } from '@varantis/ui/Layer';
import { Pressable } from '@varantis/ui/Pressable';
import { cx } from '@varantis/ui/styling';
import { useNavigation } from 'expo-router';
import { useRef, type RefObject } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ignoreSecondTap, isSecondTap } from '../shell/ignoreSecondTap';
import { resolveModalShellSize } from '../size/modalShellSizes';
import { frameSize } from './frameSize';
import type { ModalFrameProps } from './types';

export type { ModalFrameProps };

/**
 * A centred box above the page on desktop, nothing to be seen in narrower windows. The views stay
 * the same in both, so that a resized window keeps what stands inside.
 */
export function ModalFrame({ size, label, onClose, transparent = false, hidden = false, children }: ModalFrameProps) {
  const isDesktopWeb = useIsDesktopWeb();
  const window = useWindowDimensions();
  const panel = useRef<View>(null);
  useDialogFocus(panel as RefObject<HTMLElement | null>, { onEscape: onClose });

  // After "Log back in" the modal is the only page, and a dimmed empty one would be flat grey. A sheet's route
  // group has a stack of its own, with the page in the stack around it.
  const navigation = useNavigation();
  const hasPageBelow = [navigation, navigation.getParent()].some((stack) => (stack?.getState()?.index ?? 0) > 0);

  const box = resolveModalShellSize(size);
  return (
    <View className={cx('flex-1', isDesktopWeb && 'items-center justify-center', hidden && 'hidden')}>
      {isDesktopWeb && (
        <Pressable
          className={cx('cursor-default', hasPageBelow ? 'bg-black/60' : 'bg-bg-primary-minimal')}
          style={StyleSheet.absoluteFill}
          // The close control and Escape serve those who do not see the backdrop.
          accessible={false}
          tabIndex={-1}
          aria-hidden
          onPress={() => {
            if (isSecondTap()) return;
            ignoreSecondTap();
            onClose?.();
          }}
        />
      )}
      <View
        ref={panel}
        role="dialog"
        aria-modal
        aria-label={label}
        tabIndex={-1}
        className={cx(
          'outline-none',
          !isDesktopWeb && 'flex-1',
          isDesktopWeb && 'overflow-hidden',
          isDesktopWeb && !box.fullBleed && 'rounded-2xl shadow-2xl dark:ring-1 dark:ring-fg-subtle/40',
          isDesktopWeb && !transparent && 'bg-bg-default',
        )}
        style={isDesktopWeb ? frameSize(box, window) : undefined}
      >
        {children}
      </View>
    </View>
  );
}
