/*
 * Draws a mock notification: an icon tile, a title and two gray bars in place of the message text.
 * Nothing in it can be pressed, and the icon is marked as decorative, so the title is the only
 * text.
 */
import { Icon } from '@varantis/ui/Icon';
import { Heading } from '@varantis/ui/Typography';
import { View } from 'react-native';

interface NotificationCardProps {
  iconName: string;
  /**
   * Kept to one line; a longer title is cut off.
   */
  title: string;
  /** Background class of the icon's tile. */
  iconBgClass?: string;
  /**
   * In degrees, so 90 is a quarter turn clockwise. Without it no transform is set.
   */
  iconRotation?: number;
  /**
   * Gold when left out.
   */
  iconColor?: string;
}

/** A picture of a notification: white in every theme, as the phone shows them. */
export const NotificationCard = ({
  iconName,
  title,
  iconBgClass = 'bg-brand-vrn-pine',
  ...icon
}: NotificationCardProps) => (
  <View className="w-full flex-row items-center gap-sm rounded-xl bg-neutrals-white p-sm shadow-lg">
    <View
      className={`h-[48px] w-[48px] items-center justify-center rounded-lg border border-brand-vrn-light-gold ${iconBgClass}`}
    >
      <Icon
        name={iconName}
        size={24}
        color={icon.iconColor ?? '#C5A459'}
        decorative
        style={icon.iconRotation === undefined ? undefined : { transform: [{ rotate: `${icon.iconRotation}deg` }] }}
      />
    </View>
    <View className="flex-1 gap-xs">
      <Heading size="sm-bold" color="fg-global-black" numberOfLines={1}>
        {title}
      </Heading>
      <View className="h-[6px] w-full rounded-full bg-neutrals-opacity-dark-10" />
      <View className="h-[6px] w-2/3 rounded-full bg-neutrals-opacity-dark-10" />
    </View>
  </View>
);
