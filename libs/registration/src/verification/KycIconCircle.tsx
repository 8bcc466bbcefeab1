import { Icon } from '@varantis/ui/Icon';
import { View } from 'react-native';

/** The large picture above what a screen of verification has to say. */
export const KycIconCircle = ({ icon = 'icon_ui_scan_id' }: { icon?: string }) => (
  <View className="mb-lg size-[150px] items-center justify-center rounded-full bg-bg-primary">
    <Icon name={icon} size={60} color="bg-default" decorative />
  </View>
);
