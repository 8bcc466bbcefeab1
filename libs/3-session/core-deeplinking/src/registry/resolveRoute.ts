import { mergeQueries } from '../links/query';
import { toRoute } from '../links/toRoute';
import type { RouteMappingResult } from '../mapper/types';
// Whoever resolves a route must see all targets.
import './registerTargets';
import { findTarget } from './registry';
import { translate } from './translate';

export const hasTranslationConfig = (target: string): boolean => findTarget(target) !== undefined;

/** The query of an unregistered target stays as it is. Null when nothing is left. */
export function translateParams(target: string, query: string | null | undefined): string | null {
  if (!query) return null;
  const record = findTarget(target);
  return record ? translate(record.params, query).toString() || null : query;
}

export function resolveDeeplinkPath(
  target: string,
  queryParams?: string | null,
  mappingParams?: string | null,
): string {
  const record = findTarget(target);
  if (!record) return toRoute(target, queryParams || mappingParams);
  const params = translate(record.params, mergeQueries(mappingParams, queryParams) ?? '');
  return record.resolve?.(target, params) ?? toRoute(target, params.toString());
}

type Resolvable = Pick<RouteMappingResult, 'target' | 'normalizedPath' | 'queryParams' | 'mappingParams'>;

/** Every road from a link to a screen ends here. */
export function resolveRoute({ target, normalizedPath, queryParams, mappingParams }: Resolvable): string {
  const name = target ?? normalizedPath;
  if (hasTranslationConfig(name)) return resolveDeeplinkPath(name, queryParams, mappingParams);
  return toRoute(name, mergeQueries(mappingParams, queryParams));
}

/** "/betslip?x=1" gives "betslip". */
export const extractTarget = (path: string): string => path.replace(/^\//, '').split('?', 1)[0] ?? '';
