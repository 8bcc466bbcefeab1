import { Icon } from '@varantis/ui/Icon';
import { cx } from '@varantis/ui/styling';
import { View } from 'react-native';

/** The large picture above what a screen of verification has to say. */
export const KycIconCircle = ({ icon = 'icon_ui_scan_id', isSmall }: { icon?: string; isSmall: boolean }) => (
  <View
    className={cx(
      'items-center justify-center rounded-full bg-bg-primary',
      isSmall ? 'mb-md size-[80px]' : 'mb-lg size-[150px]',
    )}
  >
    <Icon name={icon} size={isSmall ? 32 : 60} color="bg-default" decorative />
  </View>
);
