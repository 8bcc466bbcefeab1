import { Button } from '@varantis/ui/Button';
import { Heading } from '@varantis/ui/Heading';
import { View } from 'react-native';
import type { CodeScreenHeaderProps } from './codeScreenParts';

/** Stands in until the modal shell registers its own header. */
export const PlainHeader = ({ title, showBackButton, onBack, onClose }: CodeScreenHeaderProps) => (
  <View className="min-h-11 flex-row items-center justify-between px-2">
    {showBackButton ? (
      <Button
        type="minimal"
        leftIcon="icon_ui_chevron_left"
        accessibilityLabel="Go back"
        className="size-11"
        onPress={onBack}
      />
    ) : (
      <View className="size-11" />
    )}
    <Heading size="sm-bold" role="heading" aria-level={1}>
      {title}
    </Heading>
    <Button type="minimal" leftIcon="icon_ui_x" accessibilityLabel="Close" className="size-11" onPress={onClose} />
  </View>
);
