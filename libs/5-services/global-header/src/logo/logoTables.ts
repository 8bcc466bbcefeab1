import type { LogoIcon } from '@varantis/ui/GlobalHeader';
import { rgIconConfig } from './rgIconConfig';

const responsibleGaming = (jurisdictionCode?: string): LogoIcon => ({
  name: (jurisdictionCode && rgIconConfig.jurisdictions[jurisdictionCode]) || rgIconConfig.default,
  size: 40,
  mobileSize: 'xl',
  isRgIcon: true,
  accessibilityLabel: 'Responsible Gaming',
});

export const headerLogo: { icons: LogoIcon[] } = {
  icons: [{ name: 'brand_varantis_sportsbook_color_onDark', size: 100, mobileSize: '5xl' }, responsibleGaming()],
};

/** The theme's own logo would be that of all the operator's casinos. */
export const quenmarkLogo: LogoIcon[] = [
  { name: 'brand_quenmark_oc_color_onDark', size: 100, mobileSize: '5xl' },
  { ...responsibleGaming(), mobileSize: 'sm' },
];

/** What a state adds to the logo. */
export const jurisdictionLogos: Readonly<Record<string, LogoIcon[]>> = { ms: [responsibleGaming('ms')] };
export const casinoJurisdictionLogos: Readonly<Record<string, LogoIcon[]>> = {};
