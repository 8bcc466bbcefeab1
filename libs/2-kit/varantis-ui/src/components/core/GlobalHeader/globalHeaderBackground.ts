import { useMemo } from 'react';
import { isThemeKey } from '../../../theme/themeKeys';
import { useVUITheme } from '../../../theme/useVUITheme';
import { themeBackgroundDefaultsMobile } from './themeBackgroundDefaults';

interface HeaderColors {
  primaryColor: string;
  secondaryColor: string;
}

/** The header's colours, for areas that continue it. */
export const getGlobalHeaderBackground = (theme = 'vrn-dark'): HeaderColors => {
  const entry = themeBackgroundDefaultsMobile[isThemeKey(theme) ? theme : 'vrn-dark'];
  const primaryColor = entry.primaryColor ?? '#173432';
  return { primaryColor, secondaryColor: entry.secondaryColor ?? primaryColor };
};

export const useGlobalHeaderBackground = (): HeaderColors => {
  const { theme } = useVUITheme();
  // Screens hand the record on as it is, so it stays the same one while the theme does.
  return useMemo(() => getGlobalHeaderBackground(theme), [theme]);
};
