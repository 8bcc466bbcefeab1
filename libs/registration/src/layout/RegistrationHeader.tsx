import { useInsets } from '@varantis/account-flow';
import { brandDisplayName } from '@varantis/core-buildtime-config';
import { useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { Icon } from '@varantis/ui/Icon';
import { ProgressBar } from '@varantis/ui/ProgressBar';
import { getThemeMode, useVUITheme } from '@varantis/ui/theme';
import { View } from 'react-native';
import { getBrandLogo, LOGO_HEIGHT } from './brandLogo';
import { ExitOnlyHeader, type ExitOnlyHeaderProps } from './ExitOnlyHeader';

interface RegistrationHeaderProps extends ExitOnlyHeaderProps {
  /** How far the journey has come; without it the bar is left out. */
  progress?: { step: number; of: number };
}

export function RegistrationHeader({ progress, ...controls }: RegistrationHeaderProps) {
  const { top } = useInsets();
  const isDesktop = useIsDesktopWeb();
  const { theme } = useVUITheme();
  return (
    <View style={{ paddingTop: top + (isDesktop ? 18 : 6) }} className="gap-xs">
      <View className="items-center justify-center" style={{ height: LOGO_HEIGHT }}>
        <Icon name={getBrandLogo(getThemeMode(theme))} size={LOGO_HEIGHT} altText={brandDisplayName} />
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
