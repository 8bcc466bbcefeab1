import type { TargetParam } from './types';

/** The link's parameters under the names that the route knows. Empty and unknown ones are dropped. */
export function translate(params: readonly TargetParam[], query: string): URLSearchParams {
  const known = new Map<string, TargetParam>();
  for (const param of params) {
    for (const name of [param.canonical, ...param.aliases]) known.set(name.toLowerCase(), param);
  }
  const translated = new URLSearchParams();
  for (const [key, value] of new URLSearchParams(query)) {
    const param = known.get(key.toLowerCase());
    if (!param || !value) continue;
    const earlier = translated.get(param.canonical);
    if (earlier === null) translated.set(param.canonical, value);
    else if (param.appendWithDot) translated.set(param.canonical, `${earlier}.${value}`);
  }
  return translated;
}
