/*
 * Sets a title between a back button and a close button. `onBack` decides the kind of header: with
 * it the title is in capitals and the button is shown, without it an empty box of the same size
 * keeps the title in place.
 */
import { ModalCloseButton } from '@varantis/modal-shell';
import { Body } from '@varantis/ui/Body';
import { Display } from '@varantis/ui/Display';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { View } from 'react-native';

interface ModalHeaderProps {
  title: string;
  /**
   * Left out or empty, it takes no line.
   */
  subtitle?: string;
  /** Makes it the header of a sub-view. */
  onBack?: () => void;
  onClose: () => void;
  /**
   * Turns the whole title block, not just the subtitle, into one button, which then no longer has
   * the header role.
   */
  onSubtitlePress?: () => void;
}

export function ModalHeader({ title, subtitle, onBack, onClose, onSubtitlePress }: ModalHeaderProps) {
  // Built ahead because it goes into either a button or a plain header.
  const text = (
    <>
      <Display size="md-bold" color="fg-default" className="text-center">
        {onBack ? title.toUpperCase() : title}
      </Display>
      {subtitle ? (
        <Body size="sm" color="fg-moderate" className="text-center">
          {subtitle}
        </Body>
      ) : null}
    </>
  );

  return (
    <View className="flex-row items-center px-md py-sm">
      {onBack ? (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Back"
          onPress={onBack}
          className="h-[44px] w-[44px] items-center justify-center"
        >
          <Icon name="icon_ui_chevron_left" size={20} color="fg-default" />
        </Pressable>
      ) : (
        <View className="h-[44px] w-[44px]" />
      )}
      {onSubtitlePress ? (
        <Pressable accessibilityRole="button" onPress={onSubtitlePress} className="min-h-[44px] flex-1 justify-center">
          {text}
        </Pressable>
      ) : (
        <View accessible accessibilityRole="header" className="flex-1">
          {text}
        </View>
      )}
      <ModalCloseButton onPress={onClose} />
    </View>
  );
}
