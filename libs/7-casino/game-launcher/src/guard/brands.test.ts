/*
 * Checks brand blocking together with the real build configuration of three editions. Each edition
 * in turn owns the game, and the other two must be blocked and link to the owner's app.
 */
import {
  type BrandId,
  casinoLobbyBrandConfig,
  deeplinkingConfig,
  setSettingsForTests,
} from '@varantis/core-buildtime-config';
import { isBrandBlocked, resolveBrandRenderData } from './brands';

afterAll(() => setSettingsForTests());

const APPS: [edition: BrandId, brand: string][] = [
  ['varantis-sportsbook', 'Meridane'],
  ['varantis-orlenza-online', 'Varantis Orlenza Online'],
  ['quenmark-online-casino', 'Quenmark'],
];

test.each(APPS)('%s alone starts its own games, and the other apps lead there', (owner, ownerBrand) => {
  setSettingsForTests({ edition: owner });
  // Read while the owner's edition is set, since the loop below switches editions.
  const ownSchemes = deeplinkingConfig.customSchemes;
  const availability = APPS.map(([, brand]) => ({ brand, enabled: brand === ownerBrand }));

  for (const [edition] of APPS) {
    setSettingsForTests({ edition });
    const { brandHeader, brandDeepLinks } = casinoLobbyBrandConfig;
    const { blocked, otherBrands } = isBrandBlocked(availability, brandHeader);
    expect(blocked).toBe(edition !== owner);
    if (!blocked) continue;
    const { renderData } = resolveBrandRenderData(otherBrands, '101', brandDeepLinks);
    // The app link travels inside the `af_dp` query parameter. It splits at `://` into a scheme,
    // which must be one of the owner's, and the path.
    const [scheme, path] = new URL(renderData[0]!.deepLink).searchParams.get('af_dp')!.split('://');
    expect(ownSchemes).toContain(scheme);
    expect(path).toBe('casino/game/101');
  }
});
