/*
 * Puts a header with title, back and close above its children and keeps both clear of the device's
 * insets. It holds no state: the title and both handlers come from the caller, which decides what
 * a step back means.
 */
import { MenuHeader } from '@varantis/account-flow';
import { useInsets } from '@varantis/ui/Layer';
import type { ReactNode } from 'react';
import { KeyboardAvoidingView, View } from 'react-native';

interface MenuViewTemplateProps {
  title: string;
  showBackButton?: boolean;
  onBack?: () => void;
  onClose?: () => void;
  children?: ReactNode;
}

/** The frame of a level of the menu and of a view that an entry opens. */
export function MenuViewTemplate({ title, showBackButton = true, onBack, onClose, children }: MenuViewTemplateProps) {
  // The top inset pads the whole frame, so the background reaches up behind it; the bottom one
  // pads just the content.
  const { top, bottom } = useInsets();
  return (
    <KeyboardAvoidingView behavior="height" className="flex-1 bg-bg-default" style={{ paddingTop: top }}>
      <MenuHeader title={title} showBackButton={showBackButton} onBack={onBack} onClose={onClose} />
      <View className="flex-1 px-lg" style={{ paddingBottom: bottom }}>
        {children}
      </View>
    </KeyboardAvoidingView>
  );
}
