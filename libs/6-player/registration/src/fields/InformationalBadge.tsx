/*
 * Draws a small rounded badge with an icon and a label.
 */
import { Icon } from '@varantis/ui/Icon';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';

/**
 * Shared by icon and label so that the two match.
 */
const COLOR = 'status-informational-strong';

export const InformationalBadge = ({ icon, label }: { icon: string; label: string }) => (
  <View className="flex-row items-center gap-2xs self-start rounded-full bg-status-informational-minimal px-xs py-2xs">
    <Icon name={icon} size={10} color={COLOR} decorative />
    <Body size="xs" color={COLOR}>
      {label}
    </Body>
  </View>
);
