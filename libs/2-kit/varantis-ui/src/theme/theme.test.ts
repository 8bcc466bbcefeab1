/*
 * Guards the theme tables and the helpers that read them. One test compares the written stylesheet
 * with what the tables generate, and a block run for each theme checks that every token has a
 * colour and that text is readable on its surface. The remaining tests pin down how values are
 * resolved, including unknown names, empty strings and missing themes.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { AnimationStyles, AnimationStylesArr, animationStyles } from './animationStyles';
import { getContrast, parseColor } from './colorMath';
import { cssColor, cssRadius, cssSize, isRawCSSColor, isValidColor } from './cssValues';
import { extractGradientColors, isGradient } from './gradient';
import { resolveRawColor } from './resolveRawColor';
import { resolveRingColor, resolveRingColorClass } from './ringColor';
import { colorTokens } from './tables/tokens';
import { buildThemeCss } from './themeCss';
import { themes } from './themeKeys';
import { getButtonTokens, getNavTokens } from './themeTokens';

/**
 * Yields 0 when either colour can't be parsed, so a mistyped token fails the readability test
 * instead of slipping through.
 */
const contrast = (theme: string, text: string, surface: string) => {
  const [first, second] = [text, surface].map((token) => parseColor(resolveRawColor(token, '', theme)));
  return first && second ? getContrast(first, second) : 0;
};

it('has the stylesheet that its tables give', () => {
  // The comparison is exact, down to whitespace, so any change to a table needs themes.css to be
  // generated anew.
  expect(readFileSync(join(__dirname, 'themes.css'), 'utf8')).toBe(buildThemeCss());
});

describe.each(themes)('%s', (theme) => {
  const surfaces = ['bg-base', 'bg-default', 'bg-layer-one', 'bg-layer-two', 'bg-layer-three'];
  const texts = [
    'fg-default',
    'fg-moderate',
    'fg-subtle',
    'fg-primary',
    'fg-primary-strong',
    'fg-text-link',
    'fg-error',
    'highlight-brand',
    'status-positive',
    'status-negative',
    'status-informational',
  ];
  // Text comes first and its surface second. The first line alone gives 55 pairs, 11 texts on 5
  // surfaces. The amber status-alert isn't among those texts: it appears as a surface under black,
  // and only its strong form is tested as text.
  const pairs = [
    ...texts.flatMap((text) => surfaces.map((surface) => [text, surface])),
    ['fg-on-primary', 'bg-primary'],
    ['fg-on-primary', 'bg-primary-strong'],
    ['fg-primary', 'bg-primary-minimal'],
    ['fg-inverse', 'fg-default'],
    ['fg-global-black', 'status-alert'],
    ['fg-global-black', 'status-alert-subtle'],
    ['fg-global-black', 'highlight-one'],
    ['fg-global-white', 'status-notification'],
    ['highlight-accent', 'bg-default'],
    ['highlight-five', 'bg-default'],
    ['highlight-five', 'status-informational-minimal'],
    ...['positive', 'negative', 'alert', 'informational'].map((status) => [
      `status-${status}-strong`,
      `status-${status}-minimal`,
    ]),
    ...['positive', 'negative'].flatMap((status) => [
      [`status-${status}-minimal`, `status-${status}`],
      [`status-${status}-minimal`, `status-${status}-strong`],
      [`status-${status}-subtle`, `status-${status}-strong`],
    ]),
    ...['gold', 'platinum', 'diamond', 'auren', 'virelle'].map((tier) => ['rewards-background', `rewards-${tier}`]),
    ['fg-global-white', 'rewards-zenith-crest'],
    ['rewards-zenith-crest', 'rewards-virelle'],
  ] as [string, string][];

  it('has a colour for every token', () => {
    // The list comes from the default theme, so this also finds tokens that another theme lacks.
    // Comparing with an empty array makes a failure print their names.
    expect(colorTokens.filter((token) => !parseColor(resolveRawColor(token, '', theme)))).toEqual([]);
  });

  it('keeps every text readable on its surface', () => {
    // A ratio of exactly 4.5 passes. Failing pairs are listed with their ratio rounded to two
    // places, so 4.497 fails although it prints as 4.50.
    expect(
      pairs
        .filter(([text, surface]) => contrast(theme, text, surface) < 4.5)
        .map((pair) => `${pair.join(' on ')} ${contrast(theme, ...pair).toFixed(2)}`),
    ).toEqual([]);
  });
});

it('resolves a token in every form it is written, then the fallback', () => {
  // With no theme given, the colour is that of vrn-dark. The loop expects the same for a theme
  // name that doesn't exist.
  const dark = resolveRawColor('fg-default');
  for (const name of ['--fg-default', 'var(--color-fg-default)', 'color-fg-default']) {
    expect(resolveRawColor(name, 'transparent', 'no-such-theme')).toBe(dark);
  }
  expect(resolveRawColor('layer-two')).toBe(resolveRawColor('bg-layer-two'));
  // A raw hsl() colour isn't a token and isn't passed through: it ends in the default fallback.
  expect(resolveRawColor('hsl(1 2% 3%)')).toBe('transparent');
  // The fallback may be a token itself and is then resolved too. A plain word comes back as it is,
  // and so does an empty string, which useThemeVar needs to recognise an unknown name.
  expect(resolveRawColor(undefined, 'status-negative')).toBe(resolveRawColor('status-negative'));
  expect(resolveRawColor('nothing', 'word')).toBe('word');
  expect(resolveRawColor('nothing', '')).toBe('');
});

it('turns values into style values', () => {
  // A bare number gets px unless another unit is given, while a string is kept as written.
  expect([cssSize('2rem'), cssSize(8), cssSize(8, 'rem'), cssSize('auto')]).toEqual(['2rem', '8px', '8rem', 'auto']);
  expect(cssRadius('radius-md')).toBe('var(--radius-md)');
  expect([cssColor('fg-default'), cssColor('vui-bg-layer-one'), cssColor('#fff'), cssColor('')]).toEqual([
    'var(--color-fg-default)',
    'var(--layer-one)',
    '#fff',
    '',
  ]);
  // One colour anywhere in the value is enough here, so a whole border passes. isValidColor below
  // is stricter and wants the entire string to be a colour.
  expect([isRawCSSColor('1px solid #fff'), isRawCSSColor('fg-default'), isRawCSSColor(undefined)]).toEqual([
    true,
    false,
    false,
  ]);
  expect([isValidColor('#12'), isValidColor('#123'), isValidColor('var(--x)'), isValidColor('x #123')]).toEqual([
    false,
    true,
    true,
    false,
  ]);
  // A raw colour can't be made into a class name, so the class falls back to the focus ring and
  // the colour travels in rawColor.
  expect([resolveRingColorClass('#fff'), resolveRingColorClass('x'), resolveRingColor('#fff').rawColor]).toEqual([
    'ring-fg-focus',
    'ring-x',
    '#fff',
  ]);
  expect([animationStyles('spin'), animationStyles('wobble')]).toEqual(['vui-animate-spin', '']);
  // Looking a name up twice goes from name to value and back, so each member must map both ways.
  expect(AnimationStylesArr.map((name) => AnimationStyles[AnimationStyles[name]])).toEqual(AnimationStylesArr);
});

it('reads gradients and the tokens of buttons and bars', () => {
  expect(isGradient(undefined)).toBe(false);
  // The commas inside rgba() must not split the colour, and the angle and the stops are dropped.
  expect(extractGradientColors('linear-gradient(90deg, #fff 0%, rgba(1, 2, 3, 0.5) 100%)')).toEqual([
    '#fff',
    'rgba(1, 2, 3, 0.5)',
  ]);
  expect(extractGradientColors('#fff')).toBeUndefined();
  // toBe compares identity: an unknown status must yield the very object of the type, not a copy.
  expect(getButtonTokens('vrn-light', 'primary', 'unknown')).toBe(getButtonTokens('vrn-light', 'primary'));
  expect(getButtonTokens('none', 'primary')).toBeUndefined();
  expect(getNavTokens('vrn-dark', 'pill', 'default')?.vars['--nav-fg']).toBe(resolveRawColor('fg-default'));
  expect([getNavTokens('vrn-dark', 'pill', 'ghost'), getNavTokens('none', 'tab', 'default')]).toEqual([
    undefined,
    undefined,
  ]);
});
