/*
 * Two buttons that hand a fixed string to onChange when pressed. FileImageInput also shows the
 * owner's value beside its button, so a name appears there only after the owner has passed it
 * back.
 */
import type { Ref } from 'react';
import { View } from 'react-native';
import { Icon } from '../Icon/Icon';
import { Pressable } from '../Pressable/Pressable';
import { Body } from '../Typography/Typography';
import type { InputHandle } from './types';
import { useInputHandle } from './useInputHandle';

interface ChooserProps {
  ref?: Ref<InputHandle>;
  disabled?: boolean;
  onChange?: (value: string) => void;
}

/**
 * An empty value reads 'No file chosen'. The ref goes through useInputHandle, so the owner holds
 * focus and blur of the button, not the View itself.
 */
export const FileImageInput = ({ ref, value, disabled = false, onChange }: ChooserProps & { value?: string }) => (
  <View className="flex-1 flex-row items-center gap-2">
    <Pressable
      ref={useInputHandle<View>(ref)}
      role="button"
      disabled={disabled}
      onPress={() => !disabled && onChange?.('file-selected.txt')}
      className="rounded-sm border border-fg-subtle bg-bg-layer-two px-2 py-1"
    >
      <Body size="sm" color="fg-default">
        Choose File
      </Body>
    </Pressable>
    <Body size="sm" color="fg-subtle" numberOfLines={1} className="shrink">
      {value || 'No file chosen'}
    </Body>
  </View>
);

/**
 * Takes no value, because nothing of it is drawn: the label stays the same after a press.
 */
export const ImageInput = ({ ref, disabled = false, onChange }: ChooserProps) => (
  <Pressable
    ref={useInputHandle<View>(ref)}
    role="button"
    disabled={disabled}
    onPress={() => !disabled && onChange?.('submitted')}
    className="flex-1 flex-row items-center gap-1"
  >
    <Icon name="ui_camera" size={12} decorative />
    <Body size="sm">Submit</Body>
  </Pressable>
);
