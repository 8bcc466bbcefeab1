/*
 * Measures a path against the limits of depth and length, and reports one that exceeds them to
 * monitoring. evaluateUrlLimits only measures; logUrlViolations sends one event per call, however
 * many limits are broken.
 */
import { createEventContext, DOMAIN, monitoring } from '@varantis/core-monitoring';
import { segmentsOf } from './paths';
import { MAX_URL_DEPTH, MAX_URL_LENGTH } from './urlTables';

interface UrlLimits {
  depth: number;
  length: number;
  violations: ('depth' | 'length')[];
}

/** Null for a path within the limits. */
export function evaluateUrlLimits(path: string): UrlLimits | null {
  // Empty segments don't count: "/a//b/" has depth 2, though its length includes each slash.
  const depth = segmentsOf(path).length;
  const { length } = path;
  const violations: UrlLimits['violations'] = [];
  // The limits themselves are allowed: 3 segments or 75 characters still pass.
  if (depth > MAX_URL_DEPTH) violations.push('depth');
  if (length > MAX_URL_LENGTH) violations.push('length');
  return violations.length > 0 ? { depth, length, violations } : null;
}

export function logUrlViolations(path: string): UrlLimits | null {
  const found = evaluateUrlLimits(path);
  if (!found) return null;
  // The value is 1 or 2, the number of limits broken.
  monitoring.captureUserEvent({
    domain: DOMAIN.FINDABILITY,
    metric: 'seo.url_violation',
    value: found.violations.length,
    screen: path,
    result: 'Failure',
    context: createEventContext({ pathname: path, ...found, maxDepth: MAX_URL_DEPTH, maxLength: MAX_URL_LENGTH }),
  });
  return found;
}
