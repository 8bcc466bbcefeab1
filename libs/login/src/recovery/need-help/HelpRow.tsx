/*
 * Draws one row of the help list, with its label on the left and an icon on the right. The whole
 * row is the button.
 */
import { Icon } from '@varantis/ui/Icon';
import { Body } from '@varantis/ui/Typography';
import { Pressable } from 'react-native';

export interface HelpRowProps {
  label: string;
  icon: string;
  onPress: () => void;
  showDivider?: boolean;
  testID?: string;
}

const ROW = 'min-h-[44px] w-full flex-row items-center justify-between gap-sm py-sm active:opacity-80';

/**
 * The label is also the accessible name, and the icon is decorative, so a screen reader hears the
 * label once. The divider is on unless the caller passes false.
 */
export const HelpRow = ({ label, icon, onPress, showDivider = true, testID }: HelpRowProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    testID={testID}
    onPress={onPress}
    className={showDivider ? `${ROW} border-b border-border-default` : ROW}
  >
    <Body size="md-bold" color="fg-default" className="shrink">
      {label}
    </Body>
    <Icon name={icon} size="sm" color="fg-primary" decorative />
  </Pressable>
);
