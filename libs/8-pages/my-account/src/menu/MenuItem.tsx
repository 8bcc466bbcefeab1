/*
 * Draws one menu entry as a pressable row, or as bare content when a press would have nothing to
 * do. The press hands the item back to the caller, which decides where it leads.
 */
import type { AccountMenuItem } from '@varantis/account-flow/menu';
import { ListRow } from '@varantis/ui/ListRow';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';

interface MenuItemProps {
  item: AccountMenuItem;
  onPress: (item: AccountMenuItem) => void;
}

const CHEVRON = { name: 'icon_ui_chevron_right', size: 12, color: 'fg-moderate' } as const;

export function MenuItem({ item, onPress }: MenuItemProps) {
  const { id, label, description, children, component, route, renderContent: Content } = item;
  const testID = `menu-item-${id}`;
  const opensPage = Boolean(children || component || route);
  // Content with neither a page nor an action isn't wrapped in a row, so it doesn't pose as
  // something to press.
  if (Content && !opensPage && !item.onPress) {
    return (
      <View testID={testID}>
        <Content />
      </View>
    );
  }
  const detail = typeof description === 'function' ? description() : description;
  // Custom content wins over a description. With neither, this stays empty and the row has just
  // its label.
  let content = Content && <Content />;
  if (!content && detail) {
    content = (
      <>
        <Body size="lg-bold">{label}</Body>
        <Body size="sm" color="fg-moderate">
          {detail}
        </Body>
      </>
    );
  }
  return (
    <ListRow
      testID={testID}
      label={label}
      labelProps={{ size: 'lg-bold' }}
      icon={opensPage || item.showChevron ? CHEVRON : undefined}
      onPress={() => onPress(item)}
    >
      {content}
    </ListRow>
  );
}
