import { buttonTokens, type ButtonTokenSet } from './tables/buttonTokens';

export const getButtonTokens = (theme: string, type: string, status?: string | null): ButtonTokenSet | undefined => {
  const table = buttonTokens[theme];
  const byStatus = status
    ? (table?.status as Record<string, ButtonTokenSet | undefined> | undefined)?.[status]
    : undefined;
  return byStatus ?? (table as Record<string, ButtonTokenSet | undefined> | undefined)?.[type];
};
