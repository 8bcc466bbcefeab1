import { colorTokens } from './tables/tokens';

const classesFor = (role: string): Record<string, string> =>
  Object.fromEntries(colorTokens.map((token) => [token, `${role}-${token}`]));

/** Token to the class that paints it in a role; the stylesheet lists the same classes. */
export const semanticTextColorClasses = classesFor('text');
export const semanticBgColorClasses = classesFor('bg');
export const semanticColorsAsBackgroundClasses = semanticBgColorClasses;
export const semanticBorderColorClasses = classesFor('border');
export const semanticRingColorClasses = classesFor('ring');
