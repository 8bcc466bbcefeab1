import { Icon } from '@varantis/ui/Icon';
import { Heading } from '@varantis/ui/Typography';
import { View } from 'react-native';

/** The partner that knows a player by their phone. Drawn here until the partner's own file is supplied. */
export const VendorLogo = () => (
  <View className="flex-row items-center gap-2xs self-start" role="img" accessibilityLabel="Prove">
    <View className="size-6 items-center justify-center rounded-full bg-fg-default">
      <Icon name="icon_ui_checkmark" size={14} color="bg-default" decorative />
    </View>
    <Heading size="md-bold" aria-hidden>
      Prove
    </Heading>
  </View>
);
