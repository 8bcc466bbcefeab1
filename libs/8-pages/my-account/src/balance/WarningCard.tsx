import { Icon } from '@varantis/ui/Icon';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';

/** About money that isn't where the player expects it. */
export const WarningCard = ({ title, message }: { title: string; message: string }) => (
  <View
    role="status"
    className="items-center gap-2xs rounded-lg border border-status-alert bg-status-alert-minimal p-md"
  >
    <Icon name="ui_warning" size="md" color="status-alert" decorative />
    <Body size="md-bold" className="text-center">
      {title}
    </Body>
    <Body size="md" className="text-center">
      {message}
    </Body>
  </View>
);
