/*
 * Supplies the top of the location steps: a map picture that suits the theme, and a round pin with
 * an icon. The screens hand the first to StepLayout as its picture and the second as its hero.
 */
import { useBrandedAssets } from '@varantis/branded';
import { Icon } from '@varantis/ui/Icon';
import { useVUITheme } from '@varantis/ui/theme';
import { View } from 'react-native';

/**
 * A hook, though it is called amid JSX: keep it out of conditions.
 */
export function useMapPicture() {
  const { mode } = useVUITheme();
  const { BackgroundMapLight, BackgroundMapDark } = useBrandedAssets();
  return mode === 'dark' ? BackgroundMapDark : BackgroundMapLight;
}

/** The player on the map. */
export const MapPin = ({ iconName }: { iconName: string }) => (
  <View className="h-[168px] w-[168px] items-center justify-center">
    <View className="absolute inset-0 rounded-full border border-fg-primary bg-fg-primary opacity-10" />
    <View className="absolute inset-[34px] rounded-full bg-fg-primary opacity-20" />
    <View className="h-[72px] w-[72px] items-center justify-center rounded-full border-4 border-neutrals-white bg-brand-vrn-pine shadow-lg">
      <Icon name={iconName} size={32} color="#E3C878" decorative />
    </View>
  </View>
);
