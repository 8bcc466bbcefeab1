import { Icon } from '@varantis/ui/Icon';
import { View } from 'react-native';

/** The icon that a step is about, in rings that grow fainter. Stands on a picture. */
export const Emblem = ({ iconName }: { iconName: string }) => (
  <View className="h-[176px] w-[176px] items-center justify-center rounded-full border border-neutrals-opacity-20">
    <View className="h-[132px] w-[132px] items-center justify-center rounded-full border border-neutrals-opacity-40">
      <View className="h-[88px] w-[88px] items-center justify-center rounded-full border-2 border-brand-vrn-light-gold bg-brand-vrn-pine shadow-lg">
        <Icon name={iconName} size={40} color="#E3C878" decorative />
      </View>
    </View>
  </View>
);
