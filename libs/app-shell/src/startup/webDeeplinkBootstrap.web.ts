import { resolveWebDeeplinkOverride } from '@varantis/core-deeplinking';
import { runWhenRouterReady } from '@varantis/platform';
import { router, type Href } from 'expo-router';
import { jurisdictionReady } from './jurisdictionReady';
import { registerStartupNavGate, StartupNavPriority, waitForStartupNavTurn } from './navigationGates';

/** A web address may name another page in its query, as the links of campaigns do. */
export function runWebDeeplinkBootstrap(): void {
  registerStartupNavGate(StartupNavPriority.JURISDICTION, jurisdictionReady);
  const route = resolveWebDeeplinkOverride(globalThis.location?.search ?? '');
  if (!route) return;
  void waitForStartupNavTurn(StartupNavPriority.DEEPLINK).then(() =>
    runWhenRouterReady(() => router.replace(route as Href)),
  );
}
