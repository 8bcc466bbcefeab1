/*
 * Draws a row of back button, title and close button. A missing button leaves a box 44 pixels
 * wide, so that the title stays centred. The title also depends on its neighbours and length:
 * beside a back button it is in capitals, and from 16 characters on it takes the smaller size.
 */
import { Display } from '@varantis/ui/Display';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { cx } from '@varantis/ui/styling';
import { View } from 'react-native';
import { ModalCloseButton } from './ModalCloseButton';

interface ModalContentHeaderProps {
  title?: string | null;
  showBackButton?: boolean;
  onBack?: () => void;
  /**
   * Shown unless it is switched off, so a header without any props still draws a close button.
   */
  showCloseButton?: boolean;
  /**
   * Without it the close button is still drawn, but its press has no effect here.
   */
  onClose?: () => void;
  className?: string;
}

/** A longer title would take two lines of a phone's width. */
const LONGEST_LARGE_TITLE = 15;

export function ModalContentHeader(props: ModalContentHeaderProps) {
  const { title, showBackButton = false, onBack, showCloseButton = true, onClose, className } = props;
  // With `showCloseButton` true the bar is drawn even when the title is null or empty.
  if (!showBackButton && !title && !showCloseButton) return null;

  return (
    <View className={cx('flex-row items-center justify-between bg-bg-default px-lg py-sm', className)}>
      {showBackButton ? (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Go back"
          onPress={onBack}
          className="min-h-[44px] min-w-[44px] items-center justify-center"
        >
          <Icon name="icon_ui_chevron_left" size="md" color="fg-default" />
        </Pressable>
      ) : (
        <View className="w-[44px]" />
      )}
      {title ? (
        <Display
          size={title.length > LONGEST_LARGE_TITLE ? 'md-bold' : 'lg-bold'}
          color="fg-default"
          className="flex-1 text-center"
          accessibilityRole="header"
          aria-level={1}
        >
          {showBackButton ? title.toUpperCase() : title}
        </Display>
      ) : (
        <View className="flex-1" />
      )}
      {showCloseButton ? <ModalCloseButton onPress={() => onClose?.()} /> : <View className="w-[44px]" />}
    </View>
  );
}
