import { brandCode, isNftBuild, sportsbookConfig } from '@varantis/core-buildtime-config';
import { getActiveTempSbkUniverse, getCountry, getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import type { ReactNode } from 'react';
import type { z } from 'zod';

const DEFAULT_LOCATION = 'co';

/**
 * The URL of a path of the sportsbook service. The path is appended as it stands, because data paths
 * come from the back-end with their query strings: put an id from a route through `pathSegment` first.
 */
export function buildApiEndpoint(jurisdictionCode: string | null | undefined, path: string): string {
  const country = getCountry(jurisdictionCode);
  const location = getActiveTempSbkUniverse() || jurisdictionCode || DEFAULT_LOCATION;
  const brand = isNftBuild() ? 'nft' : brandCode;
  const relativePath = path.replace(/^\//, '');
  return `${sportsbookConfig.nonCriticalApiUrl}regions/${country}/locations/${location}/brands/${brand}/sb/${relativePath}`;
}

/** The URL of a path that has to do with bets. These must never go to a state that nobody chose. */
export function resolveBetslipEndpoint(path: string): string {
  const code = getCurrentJurisdiction()?.jurisdictionCode;
  if (!code)
    throw new Error('No jurisdiction set. Ensure the user has selected a jurisdiction before making API calls.');
  return buildApiEndpoint(code, path);
}

/** The search service lies beside the sportsbook's, behind the same gateway. */
export const buildSearchEndpoint = (jurisdictionCode: string | null | undefined, path: string): string =>
  buildApiEndpoint(jurisdictionCode, path).replace('/sb/', '/gw/search/');

/**
 * Gives a response the type of its schema and checks nothing: a page holds thousands of records, and
 * one odd field must not cost it. The transformers read every field as one that may be missing.
 * The requests of the start cast their bodies instead: to name one schema is to build them all.
 */
export function safeParse<Schema extends z.ZodType>(
  _schema: Schema,
  json: unknown,
  _schemaName: string,
): z.infer<Schema> {
  return json as z.infer<Schema>;
}

/**
 * What the sportsbook's data needs around the pages of every tab: nothing so far. The query client stands above it,
 * since sheets over the tabs ask for data too.
 */
export function SbApiProvider({ children }: { children?: ReactNode }): ReactNode {
  return children;
}
