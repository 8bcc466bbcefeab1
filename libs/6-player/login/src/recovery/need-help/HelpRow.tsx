/*
 * Renders one pressable help entry as a `ListRow` with a fixed icon size and colour, and a divider
 * unless told otherwise.
 */
import { ListRow } from '@varantis/ui/ListRow';

export interface HelpRowProps {
  label: string;
  icon: string;
  onPress: () => void;
  showDivider?: boolean;
  testID?: string;
}

export const HelpRow = ({ label, icon, onPress, showDivider = true, testID }: HelpRowProps) => (
  <ListRow
    label={label}
    icon={{ name: icon, size: 'sm', color: 'fg-primary' }}
    showDivider={showDivider}
    testID={testID}
    onPress={onPress}
  />
);
