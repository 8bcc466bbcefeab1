/*
 * Checks the text styles from three sides: the table that turns variant and size into a class, the
 * components that mix those classes with colours and the caller's own, and the hook that loads the
 * fonts.
 */
import { render, renderHook, screen } from '@testing-library/react-native';
import { useFonts } from 'expo-font';
import { useVUIFonts, VUI_FONT_NAMES } from './fonts';
import { Body, Typography } from './Typography';
import { TypographyStyles } from './TypographyStyles';
import { typographyMap } from './typographyMap';

// Only `useFonts` is replaced, and it reports the fonts as loaded; the rest of the module stays
// real.
jest.mock('expo-font', () => ({ ...jest.requireActual('expo-font'), useFonts: jest.fn(() => [true, null]) }));

const classOf = (text: string) => screen.getByText(text).props.className as string;

it('gives each of the 36 pairs its class and any other pair none', () => {
  const classes = Object.values(typographyMap).flatMap((sizes) => Object.values(sizes));
  // A set drops repeats, so two pairs that shared a class would bring the count below 36.
  expect(new Set(classes).size).toBe(36);
  expect(TypographyStyles({ variant: 'heading', size: 'md-bold' })).toBe('vui__typography heading-md-bold');
  // Body has no `2xl-bold`, so just the base class is left.
  expect(TypographyStyles({ variant: 'body', size: '2xl-bold' })).toBe('vui__typography');
});

it('takes colours in each form and lets the caller win', () => {
  render(
    <>
      <Typography>plain</Typography>
      <Body color="text-fg-subtle">prefixed</Body>
      <Body color="fg-subtle" className="text-fg-error body-lg">
        class
      </Body>
      <Body variant="heading" tag="p">
        heading
      </Body>
      <Body color="#123456" style={{ marginTop: 2 }}>
        raw
      </Body>
    </>,
  );
  // With no props given, the text is body, size `md`, in the default colour.
  expect(classOf('plain')).toBe('vui__typography body-md text-fg-default');
  expect(classOf('prefixed')).toContain('text-fg-subtle');
  // An exact match, to show that the component's own colour and size classes are replaced rather
  // than left beside the caller's.
  expect(classOf('class')).toBe('vui__typography text-fg-error body-lg');
  // A `variant` passed to `Body` wins over its own.
  expect(classOf('heading')).toContain('heading-md');
  // A raw colour ends up in the style, together with the caller's margin.
  expect(screen.getByText('raw')).toHaveStyle({ color: '#123456', marginTop: 2 });
  expect(screen.getByText('plain').props.allowFontScaling).toBe(false);
});

it('hands the font loader the fonts of every theme, once', () => {
  const { result, rerender } = renderHook(useVUIFonts, { initialProps: VUI_FONT_NAMES });
  rerender(VUI_FONT_NAMES);
  expect(result.current).toEqual({ fontsLoaded: true, fontError: null });
  // One call from the first drawing and one from the redraw.
  const [[first], [second]] = jest.mocked(useFonts).mock.calls as [[object], [object]];
  expect(Object.keys(first)).toEqual([
    'OswaldRegular',
    'OswaldSemiBold',
    'RobotoCondensedRegular',
    'RobotoCondensedMedium',
    'RobotoCondensedSemiBold',
    'RobotoCondensedBold',
  ]);
  // The same object, not just an equal one: the font map is not built anew on a redraw.
  expect(second).toBe(first);
});
