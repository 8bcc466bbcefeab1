/*
 * Runs the real list of startup modules with library calls replaced by recorders, and compares the
 * names written down with the expected order. The recorders share one array, which begun empties
 * as it reads, so each expectation sees only the calls since the last one. Idle work is collected
 * but not run, and the restore of the jurisdiction stays open until the test ends it.
 */
import { setDetectedJurisdiction } from '@varantis/core-jurisdiction';
import monitoring from '@varantis/core-monitoring';
import { runModulesInTurn } from './runModules';
import { startApp } from './startApp';
import { idleModules, startupModules } from './startupModules';

/**
 * Jest lifts the mocks above these declarations, and lets their factories name outer variables
 * only if they begin with "mock".
 */
const mockStarted: string[] = [];
const mockIdle: (() => void)[] = [];
let mockEndRestore = (_outcome: 'restored' | 'failed') => {};

/** Stands in for a library: each of these calls is written down when it is made. */
function mockCalls(...names: string[]) {
  // The array is read only when a recorder is called, so a factory may run before it is set up.
  return Object.fromEntries(names.map((name) => [name, () => void mockStarted.push(name)]));
}

jest.mock('@varantis/platform', () => ({
  ...jest.requireActual('@varantis/platform'),
  ...mockCalls('keepSplash'),
  whenIdle: (work: () => void) => void mockIdle.push(work),
}));
jest.mock('@varantis/core-jurisdiction', () => ({
  ...jest.requireActual('@varantis/core-jurisdiction'),
  hydratePersistedJurisdiction: () => {
    mockStarted.push('hydratePersistedJurisdiction');
    return new Promise((resolve, reject) => {
      mockEndRestore = (outcome) => (outcome === 'restored' ? resolve(true) : reject(new Error('no storage')));
    });
  },
}));
jest.mock('@varantis/feature-flags', () => ({
  ...jest.requireActual('@varantis/feature-flags'),
  initializeFeatureFlags: ({ jurisdictionCode }: { jurisdictionCode: string }) =>
    void mockStarted.push(`initializeFeatureFlags ${jurisdictionCode}`),
}));
jest.mock('@varantis/onboarding-screens', () => mockCalls('registerOutageInterceptor'));
jest.mock('../monitoring/bootstrapMonitoring', () => mockCalls('bootstrapMonitoring'));
jest.mock('@varantis/core-analytics', () => ({
  ...jest.requireActual('@varantis/core-analytics'),
  analytics: { start: () => void mockStarted.push('analytics.start') },
}));
jest.mock('@varantis/core-auth', () => ({
  ...jest.requireActual('@varantis/core-auth'),
  authService: { init: () => void mockStarted.push('authService.init') },
  pamDiffusionService: { wireToAuth: () => void mockStarted.push('pamDiffusionService.wireToAuth') },
  ...mockCalls('registerSessionExpiredInterceptor', 'wireWalletSync'),
}));
jest.mock('@varantis/core-data-stream/sportsbook', () => ({
  cashoutDiffusionService: { wireToAuth: () => void mockStarted.push('cashoutDiffusionService.wireToAuth') },
}));
const begun = () => mockStarted.splice(0);

/** The order is behaviour: a module may count on those before it. */
it('starts in one order: flags wait for the jurisdiction, and the rest for an idle moment', async () => {
  startApp(startupModules);
  // The second call finds the app started and returns, so each name below appears once.
  startApp(startupModules);
  expect(begun()).toEqual([
    'keepSplash',
    'registerOutageInterceptor',
    'hydratePersistedJurisdiction',
    'bootstrapMonitoring',
    'analytics.start',
    'authService.init',
    'registerSessionExpiredInterceptor',
    'pamDiffusionService.wireToAuth',
    'cashoutDiffusionService.wireToAuth',
    'wireWalletSync',
  ]);

  // The restore is still open, so even five seconds bring no flags.
  await jest.advanceTimersByTimeAsync(5000);
  expect(begun()).toEqual([]);
  // Set before the restore ends, because the code is read at the moment the flags start; that is
  // where the "ms" below comes from.
  setDetectedJurisdiction('ms');
  // Flags are needed whether or not the device could be read.
  mockEndRestore('failed');
  await jest.advanceTimersByTimeAsync(0);
  expect(begun()).toEqual(['initializeFeatureFlags ms']);
  // The whole idle list waits as one piece of work, not one for each module.
  expect(mockIdle).toHaveLength(1);
});

it('starts one idle service after the other, however long each takes to fetch', async () => {
  expect(idleModules.map(({ name }) => name)).toEqual([
    'teams',
    'live chat',
    'push notifications',
    'betslip subscriptions',
    'search conversions',
    'feedback',
  ]);

  const captureError = jest.spyOn(monitoring, 'captureError').mockImplementation(() => {});
  const after = (ms: number, name: string) => async () => {
    await new Promise((resolve) => setTimeout(resolve, ms));
    // Written down before the throw, so the broken one is in the list too.
    mockStarted.push(name);
    if (name === 'broken') throw new Error(name);
  };
  // Started together they would finish as quick, broken, slow. In turn they finish at 900, 1200
  // and 1201 ms, within the 2000 allowed below.
  const running = runModulesInTurn([
    { name: 'slow', start: after(900, 'slow') },
    { name: 'broken', start: after(300, 'broken') },
    { name: 'quick', start: after(1, 'quick') },
  ]);
  await jest.advanceTimersByTimeAsync(2000);
  await running;
  expect(begun()).toEqual(['slow', 'broken', 'quick']);
  expect(captureError).toHaveBeenCalledTimes(1);
});
