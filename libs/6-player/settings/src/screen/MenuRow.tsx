/*
 * One menu entry, with a chevron to show that it leads somewhere.
 */
import { ListRow } from '@varantis/ui/ListRow';

export const MenuRow = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <ListRow label={label} icon={{ name: 'icon_ui_chevron_right', size: 12, color: 'fg-moderate' }} onPress={onPress} />
);
