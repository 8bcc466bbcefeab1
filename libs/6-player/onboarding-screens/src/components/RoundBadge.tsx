import { Icon } from '@varantis/ui/Icon';
import { View } from 'react-native';

interface RoundBadgeProps {
  iconName?: string;
  iconColor?: string;
  iconSize: number;
  iconRotation?: number;
}

/** A circle with a fine border, empty without an icon. The text beside it says what it means. */
export const RoundBadge = ({ iconName, iconColor, iconSize, iconRotation }: RoundBadgeProps) => (
  <View className="h-[44px] w-[44px] items-center justify-center rounded-full border border-border-default bg-bg-layer-one">
    {iconName ? (
      <Icon
        name={iconName}
        size={iconSize}
        color={iconColor}
        decorative
        style={iconRotation === undefined ? undefined : { transform: [{ rotate: `${iconRotation}deg` }] }}
      />
    ) : null}
  </View>
);
