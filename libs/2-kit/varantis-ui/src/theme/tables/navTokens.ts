import { type ThemeKey, themes } from '../themeKeys';
import { themeTables } from './themeTables';

export type NavTokenTable = Record<string, Record<string, string>>;

const tokensOf = (theme: ThemeKey): NavTokenTable => {
  const color = (token: string) => themeTables[theme].colors[`--color-${token}`] ?? '';
  return {
    bar: { '--nav-bg': color('bg-default'), '--nav-border': color('border-default'), '--nav-fg': color('fg-moderate') },
    selected: {
      '--nav-bg': color('bg-primary-minimal'),
      '--nav-border': color('fg-primary'),
      '--nav-fg': color('fg-primary'),
    },
  };
};

export const navTokens = Object.fromEntries(themes.map((theme) => [theme, tokensOf(theme)])) as Record<
  string,
  NavTokenTable
>;
