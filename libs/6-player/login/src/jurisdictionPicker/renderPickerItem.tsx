import { toJurisdictionDisplayName } from '@varantis/core-jurisdiction';
import { ListRow } from '@varantis/ui/ListRow';
import { cx } from '@varantis/ui/styling';
import { View } from 'react-native';
import type { JurisdictionPickerItem } from './types';

interface PickerRowLook {
  /** "sheet" is the list on a phone, "compact" the one in a wide window. */
  look: 'sheet' | 'compact';
  isSelected: boolean;
  isLast: boolean;
  /** Class of the picked compact row. */
  selectedClassName: string;
}

export const labelOfItem = ({ label, code }: JurisdictionPickerItem): string =>
  label ?? toJurisdictionDisplayName(code);

const SHEET_LABEL = { size: 'md', style: { fontSize: 18, fontWeight: '500' } } as const;

export function renderPickerItem(item: JurisdictionPickerItem, row: PickerRowLook, onPress: () => void) {
  const { look, isSelected, isLast, selectedClassName } = row;
  const label = labelOfItem(item);
  const isSheet = look === 'sheet';
  const choice = (
    <ListRow
      key={item.key}
      label={label}
      accessibilityLabel={`Select ${label}`}
      selected={isSelected}
      onPress={onPress}
      showDivider={!isSheet || !isLast}
      tick={isSheet && { color: 'status-positive' }}
      labelProps={
        isSheet
          ? SHEET_LABEL
          : { size: 'md', color: isSelected ? 'fg-inverse' : 'fg-default', className: 'text-center font-medium' }
      }
      className={isSheet ? 'h-[60px]' : cx('min-h-11 px-4', isSelected && selectedClassName)}
    />
  );
  if (!item.trailing) return choice;
  // Beside the choice, not in it: a button inside a button can't be reached by keyboard or screen reader.
  return (
    <View key={item.key} className="w-full flex-row items-center gap-2">
      <View className="flex-1">{choice}</View>
      {item.trailing}
    </View>
  );
}
