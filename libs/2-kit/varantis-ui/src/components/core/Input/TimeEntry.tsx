/*
 * A button that stands where the text box would be and shows the chosen time. Whether the picker
 * is open belongs to the owner, who hears of each press through onToggle.
 */
import { useImperativeHandle } from 'react';
import { Pressable } from '../Pressable/Pressable';
import { Body } from '../Typography/Typography';
import type { InputProps } from './types';

interface TimeEntryProps extends Pick<
  InputProps,
  'ref' | 'size' | 'value' | 'placeholder' | 'disabled' | 'accessibilityLabel' | 'id' | 'testID'
> {
  isOpen: boolean;
  onToggle: (isOpen: boolean) => void;
}

/** The closed face of the time picker. */
export const TimeEntry = ({ ref, size, value, placeholder, disabled, isOpen, onToggle, ...rest }: TimeEntryProps) => {
  // With no text to focus, the handle opens and closes the picker. Without a dependency list it is
  // rebuilt after each render and so calls the current onToggle.
  useImperativeHandle(ref, () => ({ focus: () => onToggle(true), blur: () => onToggle(false) }));
  return (
    <Pressable
      {...rest}
      role="button"
      aria-expanded={isOpen}
      disabled={disabled}
      onPress={() => onToggle(!isOpen)}
      className="flex-1 justify-center self-stretch"
    >
      <Body size={size === 'xs' ? 'sm' : size} color={value ? 'fg-default' : 'fg-subtle'} numberOfLines={1}>
        {value?.replace('T', ' ') || placeholder || 'Select a time'}
      </Body>
    </Pressable>
  );
};
