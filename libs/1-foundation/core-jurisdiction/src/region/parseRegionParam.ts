import { SUPPORTED_JURISDICTION_CODES } from '@varantis/core-buildtime-config';

/** The region that an address names in its query, when the app knows it. */
export function parseRegionParam(value: string | readonly string[] | null | undefined): string | undefined {
  const first = typeof value === 'string' ? value : value?.[0];
  const code = first?.trim().toLowerCase();
  return code && SUPPORTED_JURISDICTION_CODES.includes(code) ? code : undefined;
}
