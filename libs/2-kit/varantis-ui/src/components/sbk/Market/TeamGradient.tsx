import { Background } from '../../core/Background';
import type { TeamColors } from '../Teams';

/** Fills its parent with a team's colours, or with the brand's for a team that has none. */
export function TeamGradient({ colors: [primary, secondary] }: Pick<TeamColors, 'colors'>) {
  return (
    <Background
      position="absolute"
      inset
      colorType="normal"
      colorMode="both"
      gradient="vertical"
      primaryColor={primary}
      secondaryColor={secondary}
      fallbackPrimaryColor="fg-primary"
      fallbackSecondaryColor="silver-1100"
    />
  );
}
