/*
 * Draws the top of a step: the brand mark, the progress bar below it and the two round buttons
 * over them. The progress is used here, and everything else goes on to ExitOnlyHeader as it came.
 */
import { BrandMark, LOGO_HEIGHT } from '@varantis/sign-up-journey/views';
import { useInsets } from '@varantis/ui/Layer';
import { useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { ProgressBar } from '@varantis/ui/ProgressBar';
import { View } from 'react-native';
import { ExitOnlyHeader, type ExitOnlyHeaderProps } from './ExitOnlyHeader';

interface RegistrationHeaderProps extends ExitOnlyHeaderProps {
  /** How far the journey has come; without it the bar is left out. */
  progress?: { step: number; of: number };
}

/**
 * Step 3 of 12 fills the bar to 25 percent, and the last step fills it completely. The buttons are
 * placed absolutely and so ignore this view's padding, which is why ExitOnlyHeader adds the top
 * inset again.
 */
export function RegistrationHeader({ progress, ...controls }: RegistrationHeaderProps) {
  const { top } = useInsets();
  const isDesktop = useIsDesktopWeb();
  return (
    <View style={{ paddingTop: top + (isDesktop ? 18 : 6) }} className="gap-xs">
      <View className="items-center justify-center" style={{ height: LOGO_HEIGHT }}>
        <BrandMark />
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
