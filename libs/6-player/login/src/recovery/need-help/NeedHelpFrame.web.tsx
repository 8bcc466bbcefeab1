import { useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { Overlay } from '@varantis/ui/Overlay';
import { useIsFocused } from 'expo-router';
import { View } from 'react-native';
import type { NeedHelpFrameProps } from './frameTypes';

/** A browser has no sheets of its own. The overlay lies above all pages, so it makes way for the next one. */
export function NeedHelpFrame({ onClose, children }: NeedHelpFrameProps) {
  const isFocused = useIsFocused();
  const isDesktopWeb = useIsDesktopWeb();
  return (
    <Overlay
      open={isFocused}
      type={isDesktopWeb ? 'modal' : 'half-sheet'}
      textAlign="left"
      showClose={false}
      accessibilityLabel="Need help?"
      onOpenChange={(isOpen) => !isOpen && onClose()}
    >
      <View className="px-xs pt-sm">{children}</View>
    </Overlay>
  );
}
