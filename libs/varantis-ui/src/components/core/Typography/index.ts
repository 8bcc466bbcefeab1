export { createVUIFontAssets, useVUIFonts, VUI_FONT_NAMES } from './fonts';
export { Body, Display, Heading, Typography } from './Typography';
export { type TypographySize, typographyMap } from './typographyMap';
export { TypographyStyles } from './TypographyStyles';
export { type TypographyProps, useTypography } from './useTypography';
export { useAppFonts } from './useAppFonts';
export { vuiFontAssets } from './vuiFontAssets';
