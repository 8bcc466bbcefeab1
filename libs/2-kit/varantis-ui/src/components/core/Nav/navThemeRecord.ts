import { resolveRawColor } from '../../../theme/resolveRawColor';
import type { ThemeKey } from '../../../theme/themeKeys';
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

const names: Record<string, Record<string, string>> = {
  'tab-default': {
    '--nav-fg': 'fg-moderate',
    '--nav-fg-selected': 'fg-default',
    '--nav-border-selected': 'fg-primary',
  },
  'tab-minimal': {
    '--nav-fg': 'fg-moderate',
    '--nav-fg-selected': 'fg-default',
    '--nav-border-selected': 'fg-primary',
  },
  'pill-default': {
    '--nav-bg': 'bg-layer-one',
    '--nav-bg-selected': 'bg-primary-minimal',
    '--nav-fg': 'fg-default',
    '--nav-fg-selected': 'fg-primary',
    '--nav-border': 'border-default',
    '--nav-border-selected': 'fg-primary',
  },
  'pill-minimal': {
    '--nav-bg-selected': 'bg-layer-three',
    '--nav-fg': 'fg-moderate',
    '--nav-fg-selected': 'fg-primary',
  },
};

export const brandOf = (theme: string) => theme.replace(/-(light|dark)$/, '');

export function getNavThemeRecord(theme: ThemeKey, variant: string, type: string): NavThemeRecord | undefined {
  const table = names[`${variant}-${type}`];
  if (!table) return undefined;
  const vars: Record<string, string> = { '--nav-bg': 'transparent', '--nav-border': 'transparent' };
  for (const [name, token] of Object.entries({ ...table, '--nav-fg-disabled': 'fg-subtle' })) {
    vars[name] = resolveRawColor(token, 'transparent', theme);
  }
  const border = (selected: boolean) =>
    getNavItemTokens({ brand: brandOf(theme), variant, type, selected }).gradientBorder?.colors;
  const [plain, selected] = [border(false), border(true)];
  return {
    vars,
    gradients: {
      hasBorderGradient: Boolean(plain),
      hasSelectedBorderGradient: Boolean(selected),
      borderGradientColors: plain,
      selectedBorderGradientColors: selected,
    },
  };
}
