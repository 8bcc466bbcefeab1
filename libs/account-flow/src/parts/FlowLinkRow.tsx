/*
 * Draws a full-width row with a label on the left and an icon on the right. The whole row is one
 * button, announced by its label, while the icon is marked as decorative.
 */
import { Icon } from '@varantis/ui/Icon';
import { Body } from '@varantis/ui/Typography';
import { Pressable } from 'react-native';

export interface FlowLinkRowProps {
  label: string;
  rightIcon: string;
  onPress: () => void;
  /**
   * Left out, it counts as true: a row without a line below it has to pass false.
   */
  showDivider?: boolean;
}

const ROW = 'min-h-[52px] w-full flex-row items-center justify-between gap-sm py-sm active:opacity-80';

export const FlowLinkRow = ({ label, rightIcon, onPress, showDivider = true }: FlowLinkRowProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    onPress={onPress}
    className={showDivider ? `${ROW} border-b border-border-default` : ROW}
  >
    <Body size="md-bold" className="shrink">
      {label}
    </Body>
    <Icon name={rightIcon} size="sm" color="fg-moderate" decorative />
  </Pressable>
);
