interface FooterLink {
  text: string;
  url: string;
}

interface RegionConfig {
  /** As it is written: letters stand for the keys of a telephone. */
  hotline: string;
  /** The jurisdiction's own text takes the place of the block. */
  useCustomDisclaimer?: boolean;
  hideLine3AndRgLink?: boolean;
  showPatronProtection?: boolean;
  extraDisclaimer?: string;
  /** Below the pages of self-exclusion: texts and links in their order. */
  selfExclusionFooter?: readonly (string | FooterLink)[][];
}

const GAMBLER = '1-800-GAMBLER';
const SUPPORT_LINE = '1-800-522-4700';

// Prescribed for this block. Other tables name other numbers for some states, and are not to be merged with it.
const REGIONS: Readonly<Record<string, RegionConfig | undefined>> = {
  ab: { hotline: '1-877-303-2642', useCustomDisclaimer: true },
  az: { hotline: '1-800-NEXT-STEP' },
  dc: { hotline: SUPPORT_LINE },
  ia: { hotline: '1-800-BETSOFF' },
  in: { hotline: '1-800-9-WITH-IT' },
  la: { hotline: '1-877-770-STOP' },
  ma: { hotline: '1-800-327-5050' },
  ms: { hotline: SUPPORT_LINE },
  nc: { hotline: '1-877-718-5543' },
  nj: {
    hotline: GAMBLER,
    showPatronProtection: true,
    selfExclusionFooter: [
      [
        'The State of New Jersey has a self-exclusion program for all casinos and online operators. For help, call ',
        { text: GAMBLER, url: 'tel:18004262537' },
        '.',
      ],
    ],
  },
  nv: { hotline: SUPPORT_LINE },
  ny: { hotline: '877-8-HOPENY' },
  on: { hotline: '1-866-531-2600', useCustomDisclaimer: true },
  pr: { hotline: '1-800-981-0023', useCustomDisclaimer: true },
  tn: { hotline: '1-800-889-9789' },
  'wa-ov': { hotline: '1-800-547-6133' },
};

export const getRegionConfig = (code: string): RegionConfig =>
  (Object.hasOwn(REGIONS, code) && REGIONS[code]) || { hotline: GAMBLER };

const KEYS = ['ABC', 'DEF', 'GHI', 'JKL', 'MNO', 'PQRS', 'TUV', 'WXYZ'];
const keyOf = (letter: string) => String(KEYS.findIndex((letters) => letters.includes(letter)) + 2);

/**
 * The number to dial, country code included. A word may have more letters than a number has digits: pressed all
 * the same, they do nothing on some phones and reach somebody else on others.
 */
export function convertPhoneString(written: string): string {
  const digits = written.toUpperCase().replace(/[A-Z]/g, keyOf).replace(/\D/g, '');
  return digits.startsWith('1') ? digits.slice(0, 11) : `1${digits.slice(0, 10)}`;
}
