import { getHelpline, type Helpline } from '@varantis/ui/Disclaimer';

interface FooterLink {
  text: string;
  url: string;
}

interface RegionConfig {
  /** The jurisdiction's own text takes the place of the block. */
  useCustomDisclaimer?: boolean;
  hideLine3AndRgLink?: boolean;
  showPatronProtection?: boolean;
  extraDisclaimer?: string;
  /** Below the pages of self-exclusion: texts and links in their order. */
  selfExclusionFooter?: readonly (string | FooterLink)[][];
}

const REGIONS: Readonly<Record<string, RegionConfig | undefined>> = {
  ab: { useCustomDisclaimer: true },
  nj: {
    showPatronProtection: true,
    selfExclusionFooter: [
      [
        'The State of New Jersey has a self-exclusion program for all casinos and online operators. For help, call ',
        { text: getHelpline('nj').display, url: getHelpline('nj').phone },
        '.',
      ],
    ],
  },
  on: { useCustomDisclaimer: true },
  pr: { useCustomDisclaimer: true },
};

export const getRegionConfig = (code: string): RegionConfig & { hotline: Helpline } => ({
  ...(Object.hasOwn(REGIONS, code) ? REGIONS[code] : undefined),
  hotline: getHelpline(code),
});
