/*
 * Checks the steps from a name to a picture without drawing anything: folder and address, bitmap
 * tier, icon strings and final box. Most cases sit on a border between two rules, so a changed
 * order or limit shows up here. The team lookup is shared state, which the icon string tests set
 * and clear around each case.
 */
import { registerTeamLookup } from '../../../setup/registrations';
import { buildImageSet, buildSrcSet, FMT_JPG, getBitmapSize, getBitmapSizeForFolder } from './bitmaps';
import { isValidIconString, parseIconString, parseSilhouetteAssetKey } from './iconStrings';
import { getRenderedSize } from './renderedSize';
import { getVuiFolder, legacyResolve, resolveImage } from './resolveImage';
import { getAdjustedSize } from './sizes';

const DIR = 'https://host/icons';

it.each([
  ['icon_ui_chevron_right', 'ui-icons', true],
  ['brand_x_ui_y', 'brand-icons', true],
  ['brand_betguard_color', 'brand-icons', false],
  ['brand_quenmark_onDark', 'brand-icons', false],
  ['flag_canada', 'country-flags', false],
  ['icon_sports_golf', 'sports-icons', false],
  ['icon_sports_flag_canada', 'sports-flag-icons', false],
  ['logo_nfl_kc', 'team-logos', false],
  ['logo_nfl_kc__helmet_left', 'team-logos-alt', false],
  ['nothing', undefined, true],
])('files %s under %s', (name, folder, canColor) => {
  // "brand_x_ui_y" fits two rows of the folder table and has to land in the first. The sports flag
  // also contains the marker of plain flags and must not be filed with them.
  expect(getVuiFolder(name)).toBe(folder);
  expect(legacyResolve(name, undefined, DIR).canColor).toBe(canColor);
});

it('resolves names to addresses and leaves addresses alone', () => {
  // The short name gains its "icon_" before the folder is chosen.
  expect(resolveImage('ui_warning', DIR).src).toBe(`${DIR}/ui-icons/icon_ui_warning.svg`);
  // "md" is followed by one larger tier, so the set has two entries.
  expect(legacyResolve('icon_sports_golf', undefined, DIR, 'md')).toMatchObject({
    src: `${DIR}/sports-icons/icon_sports_golf__md.png`,
    srcSet: `${DIR}/sports-icons/icon_sports_golf__md.png 1x, ${DIR}/sports-icons/icon_sports_golf__lg.png 2x`,
    isBitmapType: true,
  });
  // An outside address wins over the name, and the result carries no folder or icon name.
  expect(legacyResolve('icon_ui_x', 'https://a/b.png', DIR)).toEqual({
    src: 'https://a/b.png',
    canColor: false,
    isBitmapType: false,
  });
});

it('picks the tier of a bitmap', () => {
  // 12 and 13, then 32 and 33, stand on both sides of the limits; undefined and "other" fall back
  // to "md".
  expect([12, 13, 32, 33, '2xs', 'sm', '3xl', undefined, 'other'].map((size) => getBitmapSize(size))).toEqual([
    'sm',
    'md',
    'md',
    'lg',
    'sm',
    'md',
    'lg',
    'md',
    'md',
  ]);
  // "sm" is kept as a tier, the background has its "md" raised to "lg", and 40 is above 32.
  expect([
    getBitmapSizeForFolder('sm'),
    getBitmapSizeForFolder('md', 'sports-backgrounds'),
    getBitmapSizeForFolder(40),
  ]).toEqual(['sm', 'lg', 'lg']);
  // "lg" is the last tier, so there is nothing to list.
  expect(buildSrcSet('n', DIR, 'f', 'lg')).toBeUndefined();
  // "xs" starts at the smallest tier and therefore lists all three, from the webp subfolder.
  expect(buildSrcSet('n', 'd', 'f', 'xs', 'webp')).toBe(
    'd/f/webp/n__sm.webp 1x, d/f/webp/n__md.webp 2x, d/f/webp/n__lg.webp 3x',
  );
  // Backgrounds skip "md", so "lg" follows "sm" directly as 2x.
  expect(buildImageSet('n', FMT_JPG, 'd', 'sports-backgrounds', 'sm')).toBe(
    'image-set(url("d/sports-backgrounds/n__sm.jpg") 1x, url("d/sports-backgrounds/n__lg.jpg") 2x)',
  );
  // A number gives "md" whatever its value, and an unknown name comes back unchanged.
  expect([getAdjustedSize(24), getAdjustedSize('5xl'), getAdjustedSize('sm'), getAdjustedSize('odd')]).toEqual([
    'md',
    56,
    '2xs',
    'odd',
  ]);
});

describe('icon strings', () => {
  const bills = { name: 'Buffalo Bills', league: 'NFL' };
  // The lookup knows a single team, so any other name counts as unknown.
  beforeEach(() => registerTeamLookup((name) => (name === bills.name ? bills : undefined)));
  // Puts back a lookup that finds nobody, so that the team doesn't leak into other tests.
  afterEach(() => registerTeamLookup(() => undefined));

  it('reads teams, icons, addresses and silhouettes', () => {
    // The unknown second side stays as undefined and isn't dropped.
    expect(parseIconString('Buffalo Bills@Nobody')).toEqual([
      expect.objectContaining({ isTeam: true, foundTeam: bills }),
      undefined,
    ]);
    expect(parseIconString('team###Buffalo Bills###NFL')).toMatchObject({ isTeam: true, league: 'NFL' });
    // The league is an empty string here, not undefined, because the text has "###" in it.
    expect(parseIconString('Team###Unknown')).toMatchObject({ isTeam: false, league: '' });
    // The category alone makes it an address; the name needn't start with "http".
    expect(parseIconString('url###anything')).toMatchObject({ isUrl: true });
    expect(parseIconString('icon_ui_x')).toMatchObject({ isIcon: true });
    // The first two fail the check for a non-empty string, and "word" has no marker of an icon.
    expect([parseIconString(''), parseIconString(3), parseIconString('word')]).toEqual([
      undefined,
      undefined,
      undefined,
    ]);
    expect([isValidIconString('a###b'), isValidIconString('')]).toEqual([true, false]);
  });

  it('reads a silhouette key whose sport has several words', () => {
    expect(parseSilhouetteAssetKey('silhouette_action_ice_hockey_male_goalie_a_3')).toEqual({
      style: 'action',
      sport: 'ice_hockey',
      gender: 'male',
      position: 'goalie',
      variant: 'a',
      poseNumber: 3,
    });
    // "forward" is not an allowed position, so the whole key is refused.
    expect(parseSilhouetteAssetKey('silhouette_action_ice_hockey_male_forward_a_3')).toBeUndefined();
  });
});

it('keeps the shape of a wide picture and refuses a record as size', () => {
  // 90 * 20 / 60 is 30.
  expect(getRenderedSize(90, 'brand_x', { intrinsicWidth: 60, intrinsicHeight: 20 })).toEqual({
    width: 90,
    height: 30,
  });
  // A square drawing keeps the box of the size, and "lg" is 24 pixels.
  expect(getRenderedSize('lg', 'icon_ui_x', { intrinsicWidth: 24, intrinsicHeight: 24 })).toEqual({
    width: 24,
    height: 24,
  });
  const error = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  expect(getRenderedSize({ width: 1 }, 'x', {})).toEqual({});
  expect(error).toHaveBeenCalledWith('VUI Image [Icon]: `size` cannot be an object.');
});
