/*
 * Draws the back arrow that opens both header layouts and hands presses to the handler that
 * useGlobalHeader fills in.
 */
import { Icon } from '../Icon/Icon';
import { Pressable } from '../Pressable/Pressable';
import type { HeaderBundle } from './useGlobalHeader';

export function BackButton({ showBackButton, onBackPress, testID, _classes }: HeaderBundle) {
  // A missing flag counts as no, so a header has no arrow unless asked.
  if (!showBackButton) return null;
  return (
    <Pressable
      testID={`${testID}-back`}
      className={`h-8 w-6 items-center justify-center rounded-sm active:opacity-60 ${_classes.backButton()}`}
      role="button"
      aria-label="Back"
      hitSlop={12}
      onPress={onBackPress}
    >
      <Icon name="icon_ui_chevron_left" size="xl" color="fg-global-white" decorative />
    </Pressable>
  );
}
