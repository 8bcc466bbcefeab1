/*
 * Joins a theme's colour variables with the gradient borders from the item token table into one
 * record. The theme name serves whole for the variables, but only its brand part for the
 * gradients.
 */
import { getNavTokens } from '../../../theme/themeTokens';
import { getNavItemTokens } from './navItemTokens';

/** A theme's colours of one kind of item; names may end in "-selected" or "-disabled". */
export interface NavThemeRecord {
  vars?: Record<string, string>;
  gradients?: {
    hasBorderGradient?: boolean;
    hasSelectedBorderGradient?: boolean;
    borderGradientColors?: string[];
    selectedBorderGradientColors?: string[];
  };
}

/**
 * "vrn-orlenza-dark" becomes "vrn-orlenza"; a name without such an ending stays as it is.
 */
export const brandOf = (theme: string) => theme.replace(/-(light|dark)$/, '');

export function getNavThemeRecord(theme: string, variant: string, type: string): NavThemeRecord | undefined {
  const tokens = getNavTokens(theme, variant, type);
  if (!tokens) return undefined;
  // Disabled is not asked for, so the record describes gradients of enabled items only.
  const border = (selected: boolean) =>
    getNavItemTokens({ brand: brandOf(theme), variant, type, selected }).gradientBorder?.colors;
  const [plain, selected] = [border(false), border(true)];
  return {
    ...tokens,
    gradients: {
      hasBorderGradient: Boolean(plain),
      hasSelectedBorderGradient: Boolean(selected),
      borderGradientColors: plain,
      selectedBorderGradientColors: selected,
    },
  };
}
