export { AnimationStyles, AnimationStylesArr, animationStyles } from './animationStyles';
export { cssColor, cssRadius, cssSize, isRawCSSColor, isValidColor } from './cssValues';
export { extractGradientColors, isGradient } from './gradient';
export { resolveRawColor } from './resolveRawColor';
export { resolveRingColor, resolveRingColorClass } from './ringColor';
export {
  semanticBgColorClasses,
  semanticBorderColorClasses,
  semanticColorsAsBackgroundClasses,
  semanticRingColorClasses,
  semanticTextColorClasses,
} from './semanticClasses';
export { setTheme } from './setTheme';
export { buttonTokens } from './tables/buttonTokens';
export { navTokens } from './tables/navTokens';
export { getThemeMode, themeInMode, themes, type ThemeKey } from './themeKeys';
export { getButtonTokens, getNavTokens, getThemeButtonTokens, getThemeNavTokens } from './themeTokens';
export { useResolveRawColor } from './useResolveRawColor';
export { useThemeSyncOnFocus } from './useThemeSyncOnFocus';
export { useThemeVar } from './useThemeVar';
export { useVUITheme } from './useVUITheme';
export { VUITheme } from './VUITheme';
