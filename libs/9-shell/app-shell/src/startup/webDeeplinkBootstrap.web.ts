import {
  captureClickIds,
  captureDeeplinkParams,
  extractDeeplinkParamsFromQuery,
  extractLegacyRegion,
  normalizePath,
  queueDeeplink,
  redirectSystemPath,
  resolveDeeplinkJurisdiction,
  resolveWebDeeplinkOverride,
  startInRegionOf,
} from '@varantis/core-deeplinking';
import { runWhenRouterReady } from '@varantis/platform';
import { router } from 'expo-router';
import { jurisdictionReady } from './jurisdictionReady';
import { registerStartupNavGate, StartupNavPriority, waitForStartupNavTurn } from './navigationGates';

/** A browser never gets the phone's links: in the sandbox build a test hands one over as the system would. */
function openLink(path: string): void {
  const route = redirectSystemPath({ path, initial: false });
  if (route !== null) runWhenRouterReady(() => queueDeeplink(route));
}

/** Who sent the player stands in the page's first address only: the next page has another. */
function keepAttribution(query: string): void {
  captureClickIds(query);
  captureDeeplinkParams(extractDeeplinkParamsFromQuery(query), 'web').catch(() => {});
}

/** What the page's first address says about the player: the state that they are in, and who sent them. */
export function readFirstAddress(): void {
  const { pathname = '', search = '' } = globalThis.location ?? {};
  // Before the first screen, or it would ask for the state that the address names.
  resolveDeeplinkJurisdiction(extractLegacyRegion(normalizePath(pathname).path).regionCode);
  void startInRegionOf(search);
  keepAttribution(search.slice(1));
}

/** A web address may name another page in its query, as the links of campaigns do. */
export function runWebDeeplinkBootstrap(): void {
  if (process.env.EXPO_PUBLIC_BUILD !== 'release') Object.assign(globalThis, { __VARANTIS_OPEN_LINK__: openLink });
  registerStartupNavGate(StartupNavPriority.JURISDICTION, jurisdictionReady);
  readFirstAddress();
  const route = resolveWebDeeplinkOverride(globalThis.location?.search ?? '');
  if (!route) return;
  void waitForStartupNavTurn(StartupNavPriority.DEEPLINK).then(() => runWhenRouterReady(() => router.replace(route)));
}
