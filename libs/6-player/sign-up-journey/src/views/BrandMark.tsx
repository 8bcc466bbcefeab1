/*
 * Draws the logo of the brand in the theme's default foreground colour, at a fixed size, and gives
 * the brand's display name as its label for screen readers.
 */
import { BrandLogo, useBrandedAssets } from '@varantis/branded';
import { brandDisplayName } from '@varantis/core-buildtime-config';
import { useThemeVar } from '@varantis/ui/theme';

export const LOGO_HEIGHT = 38;

/** The edition's logo, as it stands over the steps. */
export function BrandMark() {
  const { LogoSVG } = useBrandedAssets();
  const color = useThemeVar('--color-fg-default');
  return (
    <BrandLogo
      logoSvg={LogoSVG}
      width={120}
      height={LOGO_HEIGHT}
      primaryColor={color}
      accessibilityLabel={brandDisplayName}
    />
  );
}
