import { buttonTokens, type ButtonTokenSet, type ButtonTokenTable } from './tables/buttonTokens';
import { navTokens, type NavTokenTable } from './tables/navTokens';

export const getThemeButtonTokens = (theme: string): ButtonTokenTable | undefined => buttonTokens[theme];

export const getButtonTokens = (theme: string, type: string, status?: string | null): ButtonTokenSet | undefined => {
  const table = buttonTokens[theme];
  const byStatus = status
    ? (table?.status as Record<string, ButtonTokenSet | undefined> | undefined)?.[status]
    : undefined;
  return byStatus ?? (table as Record<string, ButtonTokenSet | undefined> | undefined)?.[type];
};

export const getThemeNavTokens = (theme: string): NavTokenTable | undefined => navTokens[theme];

export const getNavTokens = (theme: string, group: string, key: string): string | undefined =>
  navTokens[theme]?.[group]?.[key];
