/*
 * Finds black or white content for the surface a button sits on. The option is turned into a list
 * of surface colours, each is resolved under the theme and parsed, and the readable colour for it
 * is picked. Where a text class exists for the result, it is given beside it at the same index.
 */
import { useMemo } from 'react';
import { getReadableColor, mixColors, parseColor, toHex } from '../../../theme/colorMath';
import { resolveRawColor } from '../../../theme/resolveRawColor';
import { useVUITheme } from '../../../theme/useVUITheme';

/** Tells a button what it sits on, so that its content stays readable. */
export interface ForceReadability {
  type?: 'onLight' | 'onDark' | 'onColor' | 'onColors';
  color?: string;
  colors?: string[];
}

interface Readability {
  readableColors: string[];
  readableTokens: string[];
  hasForceReadability: boolean;
}

/**
 * A colour without an entry here yields an empty token, which useButton turns into undefined.
 */
const readableColorMap: Record<string, string | undefined> = {
  '#000': 'text-fg-global-black',
  '#fff': 'text-fg-global-white',
};

/**
 * One shared object, so that the result keeps its identity while no surface is given.
 */
const NONE: Readability = { readableColors: [], readableTokens: [], hasForceReadability: false };

type Resolve = (name: string) => string;

/**
 * "color-mix(in srgb, a, b)" is cut down to "a" and "b", which are mixed half and half. The second
 * gains 0.4 in alpha, at most up to 1: 0.2 becomes 0.6, and 0.8 becomes 1. If either can't be
 * parsed, the first name is returned unresolved.
 */
const resolveMix = (color: string, resolve: Resolve): string => {
  if (!color.includes('color-mix')) return resolve(color);
  const [first = '', second = ''] = color.replace('color-mix(in srgb, ', '').replace(')', '').split(', ');
  const a = parseColor(resolve(first));
  const b = parseColor(resolve(second));
  return a && b ? toHex(mixColors(a, { ...b, a: Math.min(1, b.a + 0.4) }, 0.5)) : first;
};

const readableOn = (color: string, resolve: Resolve) => {
  const parsed = parseColor(resolveMix(color, resolve));
  // A colour that can't be read counts as dark: most coloured surfaces here are.
  return parsed ? getReadableColor(parsed) : '#fff';
};

/**
 * onColor without a colour gives an empty list, which counts as no forced readability.
 */
const colorsFor = ({ type, color, colors }: ForceReadability, resolve: Resolve): string[] => {
  if (type === 'onLight') return ['#000'];
  if (type === 'onDark') return ['#fff'];
  if (type === 'onColor' && color) return [readableOn(color, resolve)];
  return type === 'onColors' ? (colors ?? []).map((entry) => readableOn(entry, resolve)) : [];
};

/** What stands readably on the surface that the option describes, under the given theme. */
export const useReadability = (option: ForceReadability | null | undefined, theme: string): Readability => {
  // Taken apart so that a new option object with equal values doesn't compute again. The colors
  // array is still compared by identity.
  const { type, color, colors } = option ?? {};
  return useMemo(() => {
    if (!type) return NONE;
    const readableColors = colorsFor({ type, color, colors }, (name) => resolveRawColor(name, name, theme));
    return {
      readableColors,
      readableTokens: readableColors.map((entry) => readableColorMap[entry] ?? ''),
      hasForceReadability: readableColors.length > 0,
    };
  }, [type, color, colors, theme]);
};

export const useForceReadability = (option?: ForceReadability | null): Readability =>
  useReadability(option, useVUITheme().theme);
