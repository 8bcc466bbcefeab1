import { ListRow } from '@varantis/ui/ListRow';
import { Overlay } from '@varantis/ui/Overlay';
import { Pressable } from '@varantis/ui/Pressable';
import { Icon } from '@varantis/ui/Icon';
import { Body } from '@varantis/ui/Typography';
import { useState } from 'react';
import { useSheetLook } from '../frame/useSheetLook';

interface BottomSheetPickerProps {
  /** Each text is label, key and value in one, so no two may be alike. */
  options: readonly string[];
  value: string;
  onValueChange: (value: string) => void;
  /** Names the field and heads the sheet. */
  label: string;
  /** Shown while there is no value. */
  placeholder?: string;
  disabled?: boolean;
  /** Marked as a text field with an error is. */
  isInvalid?: boolean;
}

/** One choice out of a list that opens from below. */
export function BottomSheetPicker(props: BottomSheetPickerProps) {
  const { options, value, onValueChange, label, placeholder = 'Choose', disabled, isInvalid } = props;
  const [isOpen, setIsOpen] = useState(false);
  const sheetLook = useSheetLook();
  const choose = (option: string) => {
    onValueChange(option);
    setIsOpen(false);
  };
  return (
    <>
      <Pressable
        role="button"
        accessibilityLabel={`${label}: ${value || placeholder}`}
        disabled={disabled}
        className={`h-12 flex-row items-center justify-between rounded-md px-2 ${
          isInvalid
            ? 'bg-status-negative-minimal ring-2 ring-status-negative-subtle'
            : 'bg-bg-default ring-1 ring-fg-subtle'
        }`}
        onPress={() => setIsOpen(true)}
      >
        <Body size="lg" color={value ? 'fg-default' : 'fg-subtle'}>
          {value || placeholder}
        </Body>
        <Icon name="icon_ui_chevron_down" size="sm" color="fg-moderate" decorative />
      </Pressable>
      <Overlay open={isOpen} onOpenChange={setIsOpen} {...sheetLook} zIndex="top" content={{ title: label }}>
        {options.map((option) => {
          const isSelected = option === value;
          return (
            <ListRow
              key={option}
              label={option}
              labelProps={{ size: 'md', color: isSelected ? 'fg-primary' : 'fg-default' }}
              selected={isSelected}
              tick={{ color: 'status-positive' }}
              className={isSelected ? 'border-bg-layer-two bg-bg-primary-minimal px-xs' : 'border-bg-layer-two px-xs'}
              onPress={() => choose(option)}
            />
          );
        })}
      </Overlay>
    </>
  );
}
