import { dialogScreenOptions, MODAL_SHELL_SIZES, ModalFrame, modalScreenOptions } from '@varantis/modal-shell';
import { useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { useNavigation, useRouter } from 'expo-router';
import { useLayoutEffect } from 'react';
import type { FlowFrameProps } from './flowFrameTypes';

/** High enough for the longest step, so that the box stands still from one to the next. */
const SIZE = { ...MODAL_SHELL_SIZES.flow, height: MODAL_SHELL_SIZES.flow.minHeight };

/** Around a flow's stack: on a desktop page a centred box above the page that the player came from. */
export function FlowFrame({ label, size, onClose, children }: FlowFrameProps) {
  const navigation = useNavigation();
  const router = useRouter();
  const isDesktopWeb = useIsDesktopWeb();

  useLayoutEffect(() => {
    navigation.setOptions({
      contentStyle: undefined,
      ...(isDesktopWeb ? dialogScreenOptions : modalScreenOptions),
    } as object);
  }, [navigation, isDesktopWeb]);

  // The flow's own entry is the one this layout belongs to, so that going back leaves all its steps.
  const close = () => (navigation.canGoBack() ? navigation.goBack() : router.replace('/'));
  return (
    <ModalFrame size={size ?? SIZE} label={label} onClose={onClose ?? close}>
      {children}
    </ModalFrame>
  );
}
