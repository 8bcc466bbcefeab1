/*
 * Finds the prepared button and navigation tokens by theme name. The theme is a plain string, so
 * the private getters admit undefined, and an unknown theme or key gives undefined instead of
 * throwing.
 */
import { buttonTokens, type ButtonTokenSet, type ButtonTokenTable } from './tables/buttonTokens';
import { navTokens, type NavTokenTable } from './tables/navTokens';

const getThemeButtonTokens = (theme: string): ButtonTokenTable | undefined => buttonTokens[theme];

export const getButtonTokens = (theme: string, type: string, status?: string | null): ButtonTokenSet | undefined => {
  const table = getThemeButtonTokens(theme);
  const byStatus = status
    ? (table?.status as Record<string, ButtonTokenSet | undefined> | undefined)?.[status]
    : undefined;
  // A known status wins over the type. A null, empty or unknown one falls back to it.
  return byStatus ?? (table as Record<string, ButtonTokenSet | undefined> | undefined)?.[type];
};

const getThemeNavTokens = (theme: string): NavTokenTable | undefined => navTokens[theme];

/** The group is the look of a bar ("tab", "pill"), the key its type. */
export const getNavTokens = (theme: string, group: string, key: string) => getThemeNavTokens(theme)?.[group]?.[key];
