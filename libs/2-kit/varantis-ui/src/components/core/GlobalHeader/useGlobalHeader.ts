import { router } from 'expo-router';
import { useWindowDimensions } from 'react-native';
import { themeInMode } from '../../../theme/themeKeys';
import { useVUITheme } from '../../../theme/useVUITheme';
import { GlobalHeaderStyles } from './globalHeaderStyles';
import { themeBackgroundDefaultsMobile, themeBackgroundDefaultsWeb } from './themeBackgroundDefaults';
import { themeLogoDefaults } from './themeLogoDefaults';
import type { GlobalHeaderProps, HeaderBackground } from './types';

/** A page opened by its address has nothing below it to go back to. */
const goBack = () => (router.canGoBack() ? router.back() : router.replace('/'));

/** A page's own background wins as a whole; only colours that it leaves open are the theme's. */
const getBackground = (own: HeaderBackground | undefined, ofTheme: HeaderBackground): HeaderBackground => {
  const { primaryColor, secondaryColor, ...rest } = own ?? ofTheme;
  const primary = primaryColor ?? ofTheme.primaryColor;
  return {
    ...rest,
    primaryColor: primary,
    secondaryColor: secondaryColor ?? (primaryColor ? primary : (ofTheme.secondaryColor ?? primary)),
    colorMode: !rest.gradient || rest.gradient === 'none' ? 'primary' : (rest.colorMode ?? 'both'),
  };
};

/** Below this width the logo and the two ways in have no room for the usual gaps. */
const SMALL_PHONE = 360;

export function useGlobalHeader(props: GlobalHeaderProps, isWide = false) {
  const { theme } = useVUITheme();
  // The header is dark in light themes too, and so are the surfaces its logos are made for.
  const darkTheme = themeInMode(theme, 'dark');
  const { testID = 'global-header', titleSize = 'md-bold', titleIconSize = 'lg', trailingButtonType = 'ghost' } = props;
  const isTight = useWindowDimensions().width < SMALL_PHONE;
  const logo = props.logo ?? themeLogoDefaults[darkTheme];
  const { designType = isWide ? 'sbk-web' : 'sbk', showBorder = false } = props;
  return {
    _props: {
      ...props,
      testID,
      titleSize,
      titleIconSize,
      trailingButtonType,
      logo: isTight ? { ...logo, gap: 2 } : logo,
      onBackPress: props.onBackPress ?? goBack,
      _darkTheme: darkTheme,
      _background: getBackground(
        props.background,
        (isWide ? themeBackgroundDefaultsWeb : themeBackgroundDefaultsMobile)[theme],
      ),
      _classes: GlobalHeaderStyles({ designType, showBorder, isTight }),
    },
  };
}

export type HeaderBundle = ReturnType<typeof useGlobalHeader>['_props'];
