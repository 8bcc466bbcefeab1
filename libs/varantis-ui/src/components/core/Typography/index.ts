export { createVUIFontAssets, useVUIFonts, VUI_FONT_NAMES, type VUIFontName } from './fonts';
export { Body, Display, Heading, Typography } from './Typography';
export { type TypographySize, type TypographyVariant, typographyMap } from './typographyMap';
export { TypographyStyles } from './TypographyStyles';
export { type TypographyProps, useTypography } from './useTypography';
export { useAppFonts } from './useAppFonts';
export { vuiFontAssets } from './vuiFontAssets';
