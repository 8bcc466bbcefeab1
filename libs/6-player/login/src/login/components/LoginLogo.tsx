/*
 * Draws the brand's logo centered and 200 wide, in the theme's default foreground color instead of
 * a fixed one, with the brand's name as its spoken label.
 */
import { BrandLogo, useBrandedAssets } from '@varantis/branded';
import { brandDisplayName } from '@varantis/core-buildtime-config';
import { useThemeVar } from '@varantis/ui/theme';
import { View } from 'react-native';

export function LoginLogo() {
  const { LogoSVG } = useBrandedAssets();
  const color = useThemeVar('--color-fg-default');
  return (
    <View className="w-full items-center">
      <BrandLogo logoSvg={LogoSVG} width={200} primaryColor={color} accessibilityLabel={brandDisplayName} />
    </View>
  );
}
