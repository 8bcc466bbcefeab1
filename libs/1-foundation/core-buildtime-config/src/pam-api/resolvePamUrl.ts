/*
 * Finds an address in a map keyed by environment, with optional branches for brand and state, or
 * throws an error that names the combination. `resolvePamUrlFromEnvMap` picks a candidate, lets
 * the caller refine it and checks the result last, so an empty refined address fails too.
 */
import type { BrandId, RuntimeEnv } from '../settings/types';

interface PamUrls {
  default?: string;
  states?: Readonly<Record<string, string>>;
}

export interface PamEnvironmentUrls extends PamUrls {
  brands?: Readonly<Partial<Record<BrandId, PamUrls>>>;
}

export type PamUrlMap = Readonly<Partial<Record<RuntimeEnv, PamEnvironmentUrls>>>;

export interface PamLookupContext {
  runtimeEnv: RuntimeEnv;
  brand: BrandId;
  state: string;
}

interface PamLookupOptions {
  /** Names the map in messages. */
  scope: string;
  /** Where the map is defined, for the same messages. */
  sourceFile: string;
  /**
   * Runs even when nothing was picked, so it must accept undefined; it may also supply an address
   * itself.
   */
  refine?: (url: string | undefined, context: PamLookupContext) => string | undefined;
}

/**
 * The own-property check keeps a state such as "constructor" from returning something inherited
 * from `Object.prototype`.
 */
const ofState = (urls: PamUrls | undefined, state: string) =>
  urls?.states && Object.hasOwn(urls.states, state) ? urls.states[state] : undefined;

/** The brand's own entry before the environment's, and in each the state before the default. */
function pickUrl(entry: PamEnvironmentUrls | undefined, brand: BrandId, state: string): string | undefined {
  const branch = entry?.brands?.[brand];
  // `||` rather than `??` makes an empty string count as absent. A brand's default wins over the
  // environment's entry for the state, so a brand with a default never reaches the environment's
  // states.
  return ofState(branch, state) || branch?.default || ofState(entry, state) || entry?.default || undefined;
}

function assertPamUrl(url: string | undefined, scope: string, context: PamLookupContext, sourceFile: string): string {
  if (url) return url;
  const { runtimeEnv, brand, state } = context;
  throw new Error(
    `[core-buildtime-config] No ${scope} PAM URL for env='${runtimeEnv}', brand='${brand}', state='${state}'. Add a matching branch in ${sourceFile}.`,
  );
}

export function resolvePamUrlFromEnvMap(map: PamUrlMap, context: PamLookupContext, options: PamLookupOptions): string {
  const picked = pickUrl(map[context.runtimeEnv], context.brand, context.state);
  const url = options.refine ? options.refine(picked, context) : picked;
  return assertPamUrl(url, options.scope, context, options.sourceFile);
}
