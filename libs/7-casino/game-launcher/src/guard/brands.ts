/*
 * Decides whether a game is closed to the current brand, and prepares what the player is shown
 * about the brands that do have it. The blocking check yields plain brand names, which the second
 * function joins with display data and deep links.
 */
import type { CasinoBrandName } from '@varantis/core-buildtime-config';

import type { GameInfo } from './launchInfo';

/** A brand whose own app has the game. */
export interface BrandEntry {
  brand: string;
  shortName: string;
  longName: string;
  iconName: string;
  deepLink: string;
  testId: string;
}

/**
 * `satisfies` demands an entry for each `CasinoBrandName`, while the wider `string` key allows a
 * lookup with whatever name the service sends.
 */
const BRANDS: Record<string, Omit<BrandEntry, 'brand' | 'deepLink'>> = {
  'Varantis Orlenza Online': {
    shortName: 'Varantis Orlenza',
    longName: 'Varantis Orlenza Online Casino App',
    iconName: 'brand_vrn_profile_laurel',
    testId: 'brand-exclusivity-cta-varantis-orlenza',
  },
  Quenmark: {
    shortName: 'Quenmark Online',
    longName: 'Quenmark Online Casino App',
    iconName: 'brand_quenmark_quenmark',
    testId: 'brand-exclusivity-cta-quenmark',
  },
  Meridane: {
    shortName: 'Sportsbook Casino',
    longName: 'Varantis Sportsbook & Casino App',
    iconName: 'brand_vrn_goblet_app_color',
    testId: 'brand-exclusivity-cta-sportsbook',
  },
} satisfies Record<CasinoBrandName, object>;

export function isBrandBlocked(availability: GameInfo['brandAvailability'], currentBrand: string) {
  const own = availability?.find(({ brand }) => brand === currentBrand);
  // Blocking needs an explicit entry that disables the current brand. No list, or a list that
  // doesn't mention the brand, lets the game through.
  if (!availability || !own || own.enabled) return { blocked: false, otherBrands: [] };
  const others = availability.filter(({ brand, enabled }) => brand !== currentBrand && enabled);
  return { blocked: true, otherBrands: others.map(({ brand }) => brand) };
}

export function resolveBrandRenderData(
  otherBrands: readonly string[],
  gameId: string,
  brandDeepLinks: Partial<Record<string, string>>,
) {
  // A brand without display data or without a link is dropped, so the result can be shorter than
  // `otherBrands`, even empty.
  const renderData = otherBrands.flatMap((brand): BrandEntry[] => {
    const entry = BRANDS[brand];
    const link = brandDeepLinks[brand];
    return entry && link ? [{ brand, ...entry, deepLink: link.replace('{gameId}', encodeURIComponent(gameId)) }] : [];
  });
  // One remaining brand is named in the text; none or several get the general wording.
  const [only] = renderData;
  return {
    renderData,
    availableBrandsCsv: renderData.map(({ brand }) => brand).join(','),
    bodyText:
      only && renderData.length === 1
        ? `This game is currently only available to play on the ${only.longName}.`
        : 'We offer this game on other casino apps.\nDownload and Play now from:',
  };
}
