/*
 * Builds one row of the jurisdiction list in the look asked for. The label serves as visible text
 * and, after "Select", as the accessible name. Selection shows as a check mark in the sheet, and
 * as a row class with inverse text in the compact list.
 */
import { toJurisdictionDisplayName } from '@varantis/core-jurisdiction';
import { Body } from '@varantis/ui/Body';
import { Icon } from '@varantis/ui/Icon';
import { cx } from '@varantis/ui/styling';
import { Pressable, View } from 'react-native';
import type { JurisdictionPickerItem } from './types';

export interface PickerRowLook {
  /** "sheet" is the list on a phone, "compact" the one in a wide window. */
  look: 'sheet' | 'compact';
  isSelected: boolean;
  isLast: boolean;
  /** Class of the picked compact row. */
  selectedClassName: string;
}

/**
 * A label on the item wins over the code's display name. Only null or undefined falls back, so an
 * empty label stays empty.
 */
export const labelOfItem = ({ label, code }: JurisdictionPickerItem): string =>
  label ?? toJurisdictionDisplayName(code);

/**
 * The box keeps its size without the mark, so the label beside it has the same width in picked and
 * unpicked rows.
 */
const CheckSlot = ({ isSelected }: { isSelected: boolean }) => (
  <View className="h-5 w-5">
    {isSelected ? <Icon name="icon_ui_checkmark" size={20} color="status-positive" decorative /> : null}
  </View>
);

/**
 * A plain function that returns an element, not a component: a hook added here would belong to
 * whichever component calls it. Hence the keys set inside, on the elements that end up in the
 * list.
 */
export function renderPickerItem(item: JurisdictionPickerItem, row: PickerRowLook, onPress: () => void) {
  const { look, isSelected, isLast, selectedClassName } = row;
  const label = labelOfItem(item);
  // The dividers differ as well: a sheet row drops its bottom border when it is last, a compact
  // row keeps it.
  const isSheet = look === 'sheet';
  const choice = (
    <Pressable
      key={item.key}
      role="button"
      accessibilityLabel={`Select ${label}`}
      accessibilityState={{ selected: isSelected }}
      aria-selected={isSelected}
      onPress={onPress}
      className={cx(
        'w-full flex-row items-center gap-2 border-fg-minimal',
        isSheet ? 'h-[60px]' : 'min-h-[44px] justify-center border-b px-4',
        isSheet && !isLast && 'border-b',
        !isSheet && isSelected && selectedClassName,
      )}
    >
      {isSheet ? (
        <Body color="fg-default" className="flex-1 text-left" style={{ fontSize: 18, fontWeight: '500' }}>
          {label}
        </Body>
      ) : (
        <Body size="md" color={isSelected ? 'fg-inverse' : 'fg-default'} className="text-center font-medium">
          {label}
        </Body>
      )}
      {isSheet ? <CheckSlot isSelected={isSelected} /> : null}
    </Pressable>
  );
  // With a trailing element the wrapper becomes the list's entry, so it has to carry the key
  // itself; the one on the choice no longer identifies the row.
  if (!item.trailing) return choice;
  // Beside the choice, not in it: a button inside a button can't be reached by keyboard or screen reader.
  return (
    <View key={item.key} className="w-full flex-row items-center gap-2">
      <View className="flex-1">{choice}</View>
      {item.trailing}
    </View>
  );
}
