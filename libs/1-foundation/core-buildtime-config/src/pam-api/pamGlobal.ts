/*
 * Builds the table of global platform addresses for each environment and picks one by the build's
 * environment and brand and the caller's state. The table is rebuilt on each call from
 * `PAM_ORIGINS`, whose getters read the current settings, so a change of settings takes effect at
 * the next call. The choice itself, with its fallbacks and its error, is left to
 * `resolvePamUrlFromEnvMap`.
 */
import { getBrand, getRuntimeEnv } from '../edition/context';
import { PAM_ORIGINS } from './pamOrigins';
import {
  type PamEnvironmentUrls,
  type PamLookupContext,
  type PamUrlMap,
  resolvePamUrlFromEnvMap,
} from './resolvePamUrl';

const each = (codes: readonly string[], url: string) => Object.fromEntries(codes.map((code) => [code, url]));

function globalUrls(): PamUrlMap {
  // Destructuring runs the getters, so this must stay inside the function; at module level the
  // origins would be fixed at import.
  const { test, cert, prod } = PAM_ORIGINS;
  const ownPaths = (origin: string) => ({
    ab: `${origin}/pam-ca-ab`,
    on: `${origin}/pam-can`,
    'wa-ov': `${origin}/pam-wa-ov`,
  });
  // A brand entry outranks the environment's states: in cert, "nv" gives /pam-bq for this brand
  // but /pam-development for others.
  const brands = (origin: string) => ({ 'brockfield-nevada': { states: { nv: `${origin}/pam-bq` } } });
  // Internal production and acceptance tests use the production platform, not an origin of their own.
  const production: PamEnvironmentUrls = { default: `${prod}/pam`, states: ownPaths(prod), brands: brands(prod) };
  return {
    test: { default: `${test}/pam`, states: each(['rpt-dge', 'rpt-gli'], `${test}/pam-rpt`) },
    cert: {
      default: `${cert}/pam`,
      states: {
        ...ownPaths(cert),
        ...each(['ks', 'la', 'ma', 'ms', 'nv', 'nj', 'wy'], `${cert}/pam-development`),
        ...each(['nf1', 'nf2', 'nf4', 'outposts'], `${cert}/pam-nft`),
      },
      brands: brands(cert),
    },
    internalprod: production,
    uat: production,
    prod: production,
  };
}

const resolveGlobalByEnv = (context: PamLookupContext): string =>
  resolvePamUrlFromEnvMap(globalUrls(), context, {
    scope: 'global',
    sourceFile: 'src/configs/pam-api/pam-global',
  });

/** Base of the APIs that span jurisdictions. */
export const getGlobalPamBaseUrl = (state: string): string =>
  resolveGlobalByEnv({ runtimeEnv: getRuntimeEnv(), brand: getBrand(), state });
