import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { SplashScreen, useOnboardingConfig } from '@varantis/onboarding-screens';

/** The splash once more, for the moment in which the flags decide what the first page shows. */
export function FeatureFlagSplashScreen() {
  const { jurisdictionCode } = useCurrentJurisdiction();
  const config = useOnboardingConfig(jurisdictionCode);
  const splash = { showLaurel: true, ...config.options.splash };
  return <SplashScreen config={{ ...config, options: { ...config.options, splash } }} autoAdvance={false} />;
}
