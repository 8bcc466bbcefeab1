import { View } from 'react-native';
import { Icon } from '../Icon/Icon';

/** The tick above the heading of a finished flow. The heading says it, so it is not spoken. */
export const SuccessMark = ({ outlined = false }: { outlined?: boolean }) =>
  outlined ? (
    <Icon name="icon_ui_checkmark_circle" size="5xl" color="fg-primary" decorative />
  ) : (
    <View className="size-16 items-center justify-center rounded-full bg-bg-primary">
      <Icon name="icon_ui_checkmark" size="xl" color="fg-inverse" decorative />
    </View>
  );
