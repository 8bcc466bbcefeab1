import type { IconProps } from '../Icon';

/** The icon that a detail names by text or by record; nothing without a name. */
export const makeIcon = (value: unknown): IconProps | undefined => {
  if (typeof value === 'string') return value ? { name: value, size: 'xs' } : undefined;
  const record = value as { name?: unknown } | null | undefined;
  if (!record || typeof record !== 'object' || !record.name) return undefined;
  return { size: 'xs', ...(record as IconProps) };
};
