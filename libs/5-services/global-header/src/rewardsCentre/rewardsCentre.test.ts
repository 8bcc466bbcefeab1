import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { BRAND_REFERRAL_URLS } from './brands';
import { resolveHiddenTabSegments } from './tabSegments';

it.each([
  [{ isCasinoOnly: false, isWeb: true }, ['leaderboard', 'casino']],
  [{ isCasinoOnly: true, isWeb: false }, ['leaderboard', 'casino', 'promo']],
  [{ isCasinoOnly: true, isWeb: true }, ['casino', 'promo']],
])('%j hides %j', (build, expected) => expect(resolveHiddenTabSegments(build)).toEqual(expected));

it('reads the referral hosts when they are asked for', () => {
  setSettingsForTests({ brockfieldWebOrigin: 'https://b.example' });
  expect(BRAND_REFERRAL_URLS['brockfield-nevada']).toBe('https://b.example/us/nv/referral');
  setSettingsForTests();
});
