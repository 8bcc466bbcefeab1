/*
 * Brings a path into its indexed form and tells whether the address given differs from it.
 * formatUrl compares the result of formatPath with the input and looks for query keys that must
 * go; it returns no cleaned query.
 */
import { segmentsOf, withoutTrailingSlashes } from './paths';
import { STRIPPED_QUERY_PARAMS } from './urlTables';

export interface FormatOptions {
  trailingSlash?: boolean;
}

const UUID = /[0-9a-f]{8}-[0-9a-f]{4}-[0-9a-f]{4}-[0-9a-f]{4}-[0-9a-f]{12}/i;

const containsUuid = (text: string): boolean => UUID.test(text);

/**
 * Separators left at the ends go as well: "masters-<uuid>" becomes "masters-", then "masters".
 */
const withoutUuid = (segment: string): string =>
  containsUuid(segment)
    ? segment
        .replace(UUID, '')
        .replace(/^[-_]+/, '')
        .replace(/[-_]+$/, '')
    : segment;

/** The one form in which a path is indexed. */
export function formatPath(path: string, { trailingSlash = false }: FormatOptions = {}): string {
  // The added slash covers a path without one, and the next step joins doubles: "//Basket_Ball//"
  // ends as "/basket-ball/".
  let formatted = `/${path}`
    .replace(/\/{2,}/g, '/')
    .toLowerCase()
    .replaceAll('_', '-');
  // A segment that was only a UUID is empty now and drops out, so "/event/<uuid>" becomes
  // "/event".
  if (containsUuid(formatted)) formatted = `/${segmentsOf(formatted).map(withoutUuid).filter(Boolean).join('/')}`;
  // Without this return, the option trailingSlash would turn the home page into "//".
  if (formatted === '/') return formatted;
  return withoutTrailingSlashes(formatted) + (trailingSlash ? '/' : '');
}

/**
 * Compares whole keys, so "table=1" doesn't count as "tab".
 */
const hasStrippedParameter = (search: string): boolean =>
  search
    .replace(/^\?/, '')
    .split('&')
    .some((part) => STRIPPED_QUERY_PARAMS.includes(part.split('=')[0] ?? ''));

export function formatUrl(path: string, search = '', options: FormatOptions = {}) {
  const formatted = formatPath(path, options);
  return {
    path: formatted,
    redirect: formatted !== path || hasStrippedParameter(search),
    hadUuid: containsUuid(path),
  };
}
