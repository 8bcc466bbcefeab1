/*
 * Resolves the colours of tab and pill items once per theme, when the module loads, and keeps them
 * as CSS variables. A lookup goes by theme, then group, then type, and yields a ready object
 * without resolving anything again.
 */
import { resolveRawColor } from '../resolveRawColor';
import { type ThemeKey, themes } from '../themeKeys';

/** The colours of one kind of item. A name may end in "-selected" or "-disabled". */
interface NavTokenSet {
  vars: Record<string, string>;
}

export type NavTokenTable = Record<string, Record<string, NavTokenSet>>;

const TAB = { '--nav-fg': 'fg-moderate', '--nav-fg-selected': 'fg-default', '--nav-border-selected': 'fg-primary' };

const tokensOf = (theme: ThemeKey): NavTokenTable => {
  const set = (tokens: Record<string, string>): NavTokenSet => {
    const vars: Record<string, string> = { '--nav-bg': 'transparent', '--nav-border': 'transparent' };
    // The disabled colour is spread last, so each set has it and a passed one would lose. A name
    // that isn't passed keeps its default: the minimal pill gives no '--nav-bg' and stays
    // transparent.
    for (const [name, token] of Object.entries({ ...tokens, '--nav-fg-disabled': 'fg-subtle' })) {
      vars[name] = resolveRawColor(token, 'transparent', theme);
    }
    return { vars };
  };
  return {
    tab: { default: set(TAB), minimal: set(TAB) },
    pill: {
      default: set({
        '--nav-bg': 'bg-layer-one',
        '--nav-bg-selected': 'bg-primary-minimal',
        '--nav-fg': 'fg-default',
        '--nav-fg-selected': 'fg-primary',
        '--nav-border': 'border-default',
        '--nav-border-selected': 'fg-primary',
      }),
      minimal: set({
        '--nav-bg-selected': 'bg-layer-three',
        '--nav-fg': 'fg-moderate',
        '--nav-fg-selected': 'fg-primary',
      }),
    },
  };
};

export const navTokens = Object.fromEntries(themes.map((theme) => [theme, tokensOf(theme)])) as Record<
  string,
  NavTokenTable
>;
