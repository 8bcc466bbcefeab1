/*
 * Builds the config for the step screens from the brand's settings for a jurisdiction.
 */
import { type BrandConfig, getBrandConfig, type SplashSettings } from '@varantis/branded';
import { vuiBrand } from '@varantis/core-buildtime-config';

interface OnboardingOptions {
  splash: SplashSettings;
  onNotificationPermissionGranted?: () => void;
}

/** What every step screen receives as its `config`. */
export interface OnboardingConfig extends BrandConfig {
  options: OnboardingOptions;
}

export function useOnboardingConfig(jurisdictionCode: string | null | undefined): OnboardingConfig {
  const config = getBrandConfig(vuiBrand, jurisdictionCode ?? null);
  // The splash settings are repeated under `options`, where a caller can add its notification
  // callback beside them. The object is new on each call, so it can't serve as a stable
  // dependency.
  return { ...config, options: { splash: config.splash } };
}
