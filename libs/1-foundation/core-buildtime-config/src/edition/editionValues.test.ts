/*
 * Checks that constants imported from the edition and casino settings change when the settings are
 * replaced, though they were first worked out as their modules loaded.
 */
import { casinoAppRatingConfig, gradientInfoIconEnabled } from '../endpoints/casinoConfig';
import { setSettingsForTests } from '../settings/settings';
import { appsFlyerAppId, brandCode, fullstoryOrgId, primaryBrandColor } from './editionValues';

// Settings are shared by the whole module, so they are put back after each test.
afterEach(() => setSettingsForTests());

test('the values of an edition follow its settings', () => {
  setSettingsForTests({
    edition: 'brockfield-nevada',
    fullstoryOrgId: 'ZZ99ZZ',
    playStoreUrl: 'https://store.example',
  });
  expect({ appsFlyerAppId, brandCode, fullstoryOrgId, primaryBrandColor }).toEqual({
    appsFlyerAppId: 'vuz.aduvoroderiziva.brockfield',
    brandCode: 'bq',
    fullstoryOrgId: 'ZZ99ZZ',
    primaryBrandColor: '#000000',
  });
  expect(casinoAppRatingConfig.storeListingUrl).toBe(`https://store.example?id=${appsFlyerAppId}`);
  expect([casinoAppRatingConfig.appRatingEnabled, gradientInfoIconEnabled]).toEqual([null, false]);
});
