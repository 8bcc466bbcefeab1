import { useState } from 'react';
import { View } from 'react-native';
import { cx } from '../../../styling/cx';
import { Button } from '../Button/Button';
import { Pressable } from '../Pressable/Pressable';
import { DropdownMenu } from './DropdownMenu';
import type { DropdownItem, DropdownProps } from './types';

/** A button that opens a menu of choices below itself. */
export function Dropdown(props: DropdownProps) {
  const { label, items, size = 'sm', triggerType = 'minimal', align, bgColor, trigger, forceReadability } = props;
  const { className, testID } = props;
  const [open, setOpen] = useState(false);
  const toggle = () => setOpen(!open);
  const choose = (item: DropdownItem) => {
    setOpen(false);
    item.onPress();
  };
  return (
    // Raised as a whole while open: each view stacks its own children, so the menu's z alone reaches nobody outside.
    <View className={cx('relative self-start', open && 'z-50', className)} testID={testID}>
      {trigger ? (
        <Pressable role="button" aria-expanded={open} aria-label={label} onPress={toggle}>
          <View style={{ pointerEvents: 'box-only' }}>{trigger}</View>
        </Pressable>
      ) : (
        <Button
          text={label}
          type={triggerType}
          size={size}
          rightIcon="icon_ui_chevron_down"
          forceReadability={forceReadability}
          aria-expanded={open}
          onPress={toggle}
        />
      )}
      {open && <DropdownMenu items={items} align={align} bgColor={bgColor} onChoose={choose} />}
    </View>
  );
}
