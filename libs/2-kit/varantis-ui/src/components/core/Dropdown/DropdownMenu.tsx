/*
 * Draws the open menu of a dropdown as a list of rows. It keeps no state: a press on a row hands
 * its item up through onChoose, and the owner closes the menu and runs the item's own handler.
 */
import { View } from 'react-native';
import { Icon } from '../Icon/Icon';
import { Pressable } from '../Pressable/Pressable';
import { Body } from '../Typography/Typography';
import type { DropdownItem, DropdownProps } from './types';

interface DropdownMenuProps extends Pick<DropdownProps, 'items' | 'align' | 'bgColor'> {
  onChoose: (item: DropdownItem) => void;
}

function Row({ item, onPress }: { item: DropdownItem; onPress: () => void }) {
  const { label, icon, selected = false, disabled = false } = item;
  // Shared by icon and text, but only the text gives way to the subtle colour when the row is
  // disabled.
  const selectable = selected ? 'fg-primary' : 'fg-default';
  // The box for the check mark keeps its width of 20 on unselected rows too, so the labels stay in
  // line.
  return (
    <Pressable
      className={`vui-focus-inset w-full flex-row items-center min-h-11 px-sm py-xs active:bg-bg-layer-three hover:bg-bg-layer-three ${selected ? 'bg-bg-layer-three' : ''}`}
      role="menuitem"
      aria-label={label}
      aria-selected={selected}
      disabled={disabled}
      onPress={onPress}
    >
      <View style={{ width: 20 }}>
        {selected && <Icon name="icon_ui_checkmark" size="xs" color="fg-primary" decorative />}
      </View>
      {icon && (
        <View className="mr-xs">
          <Icon name={icon} size="sm" color={selectable} decorative />
        </View>
      )}
      <Body size="sm" color={disabled ? 'fg-subtle' : selectable}>
        {label}
      </Body>
    </Pressable>
  );
}

/**
 * Item ids serve as React keys and must be unique within the list. Being absolute, the menu hangs
 * from the nearest positioned parent, here the dropdown's relative wrapper.
 */
export function DropdownMenu({ items, align = 'left', bgColor, onChoose }: DropdownMenuProps) {
  return (
    <View
      role="menu"
      className={`absolute top-full mt-xs z-50 min-w-[180px] rounded-md bg-bg-layer-two shadow-lg py-xs overflow-hidden ${align === 'right' ? 'right-0' : 'left-0'}`}
      style={bgColor ? { backgroundColor: bgColor } : undefined}
    >
      {items.map((item) => (
        <Row key={item.id} item={item} onPress={() => onChoose(item)} />
      ))}
    </View>
  );
}
