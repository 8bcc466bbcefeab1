/*
 * Stacks the brand logo, an optional progress bar and the exit controls at the top of a
 * registration screen. It takes progress for itself and passes the remaining props on to
 * ExitOnlyHeader, so a control added there is accepted here without a change.
 */
import { useInsets } from '@varantis/account-flow';
import { BrandLogo, useBrandedAssets } from '@varantis/branded';
import { brandDisplayName } from '@varantis/core-buildtime-config';
import { useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { ProgressBar } from '@varantis/ui/ProgressBar';
import { useThemeVar } from '@varantis/ui/theme';
import { View } from 'react-native';
import { LOGO_HEIGHT } from './brandLogo';
import { ExitOnlyHeader, type ExitOnlyHeaderProps } from './ExitOnlyHeader';

const LOGO_WIDTH = 120;

interface RegistrationHeaderProps extends ExitOnlyHeaderProps {
  /** How far the journey has come; without it the bar is left out. */
  progress?: { step: number; of: number };
}

export function RegistrationHeader({ progress, ...controls }: RegistrationHeaderProps) {
  const { top } = useInsets();
  const isDesktop = useIsDesktopWeb();
  const { LogoSVG } = useBrandedAssets();
  // BrandLogo takes its colour as a prop and not through a class name, so the theme's value is
  // read here.
  const color = useThemeVar('--color-fg-default');
  // The padding adds to the top inset: with an inset of 47 it is 53, or 65 on desktop web.
  // Progress is turned into a percentage, so step 3 of 8 fills 37.5, and "of" must be above zero.
  return (
    <View style={{ paddingTop: top + (isDesktop ? 18 : 6) }} className="gap-xs">
      <View className="items-center justify-center" style={{ height: LOGO_HEIGHT }}>
        <BrandLogo
          logoSvg={LogoSVG}
          width={LOGO_WIDTH}
          height={LOGO_HEIGHT}
          primaryColor={color}
          accessibilityLabel={brandDisplayName}
        />
      </View>
      {progress && (
        <ProgressBar
          size="xs"
          barColor="status-positive"
          percent={(100 * progress.step) / progress.of}
          accessibilityLabel={`Step ${progress.step} of ${progress.of}`}
          testID="registration-progress"
        />
      )}
      <ExitOnlyHeader {...controls} />
    </View>
  );
}
