/*
 * Draws one list row that can be pressed, with a small icon of the caller's choice and a divider
 * unless told otherwise.
 */
import { ListRow } from '@varantis/ui/ListRow';

interface FlowLinkRowProps {
  label: string;
  rightIcon: string;
  onPress: () => void;
  showDivider?: boolean;
}

export const FlowLinkRow = ({ label, rightIcon, onPress, showDivider = true }: FlowLinkRowProps) => (
  <ListRow
    label={label}
    icon={{ name: rightIcon, size: 'sm', color: 'fg-moderate' }}
    showDivider={showDivider}
    onPress={onPress}
  />
);
